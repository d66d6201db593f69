#include "tutorial/training/coach/FTECaddieTipCommand.h"

#include "core/util/MathHelper.h"
#include "engine/data/Random.h"
#include "play/shot/ShotResult.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/SurfaceDef.h"
#include "play/world/camera/CameraLogic.h"
#include "services/EventLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/training/coach/CaddieRules.h"
#include "tutorial/training/coach/CaddyTipDef.h"
#include "tutorial/training/coach/FTECaddieTipPanel.h"

static std::string LieOf(const ShotResult& shot) {
  const auto ground = SurfaceDefRepository::Find(shot.finalSurfaceId);
  return ground ? PanelLogic::LieName(ground->surfaceGameParams.lieLabel) : "";
}

Routine FTECaddieTipCommand::RunInternal() {
  const auto panel = Own(CreateFTECaddieTipPanel());
  bool isCloseEnough = false;
  if (const auto shot = FTELogic::LastShot()) {
    const auto tip = CaddieRules::ChooseTip(*shot->shotParameters, shot->finalPos,
                                            MathHelper::EngineToJexPosition(CameraLogic::GetPinPosition()),
                                            [] { return Random::Range(0, 2) == 1; });
    isCloseEnough = tip == CaddieRules::CloseEnough;
    if (isCloseEnough) {
      panel->InitForCloseEnoughShot(*shot, LieOf(*shot));
    } else {
      panel->Init(*shot, CaddyTipDef::Load().LabelForTip(tip));
    }
  } else {
    panel->InitForNoShot();
  }

  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  if (clicked == panel->skipButton->gameObject) co_return;
  if (isCloseEnough) {
    EventLogic::LogFTEEvent("FinalShotSucceeded");
  } else {
    result = CommandResult::ShootAgain;
  }
}
