/*
 * Runs one ball drop, from showing the panel to storing the start of the next putt. RunInternal
 * sets up marker, overlay and pin, then waits on a single click listener. A chosen position comes
 * in through HandleOnMarkerDropped, which writes the active shot and then fakes a click with the
 * command's own object. That object tells a drop from a wish to leave.
 */
#include "play/game/putting/PracticePuttingDropCommand.h"

#include "engine/draw/Material.h"
#include "engine/scene/Materials.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/game/putting/DropMarkerPanel.h"
#include "play/game/putting/PracticePuttDropPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/ClickListener.h"
#include "ui/tweens/TweenMaterial.h"

static constexpr int kOverlayRenderQueue = 1005;

Ref<PracticePuttingDropCommand> PracticePuttingDropCommand::Create(BaseCommand* parent,
                                                                   const Ref<Texture>& overlayTexture) {
  const auto command = TypedBaseCommand::Create(parent);
  command->overlayTexture = overlayTexture;
  return command;
}

Routine PracticePuttingDropCommand::RunInternal() {
  const Ref<DropMarkerPanel> marker = RenderObjectController::Instance()->dropPanel;
  RenderObjectController::Instance()->aimPanel->gameObject->SetActive(false);
  const auto panel = Own(CreatePracticePuttDropPanel());
  panel->onMarkerDropped.Add(this, &PracticePuttingDropCommand::HandleOnMarkerDropped);
  if (overlayTexture) ShowOverlay();
  marker->gameObject->SetActive(true);
  SetupPin();

  // HandleOnMarkerDropped uses this listener. There is no co_await between adding the handler and
  // this line, so the listener exists before a press can be handled.
  click = panel->CreateClickListener();
  // Only the faked click returns the command's own object. The leave button and the back action
  // return something else and so cancel.
  shouldCancel = co_await click->NextOrBack() != gameObject;
  // Leaves the marker in view for a moment after a drop; leaving has no such delay.
  if (!shouldCancel) co_await Seconds(panel->endOfDropDelay);
  marker->gameObject->SetActive(false);
}

void PracticePuttingDropCommand::ShowOverlay() {
  const auto material = Materials::Load("Materials/Backdrop_Overlay_Putting");
  material->SetQueue(kOverlayRenderQueue);
  material->SetTexture("_MainTex", overlayTexture);
  const auto overlay = GameCamera::CreateBackdropOverlay(material);
  // Without a backdrop overlay there is nothing to tint, and the drop works just the same.
  if (!overlay) return;
  const DropMarkerPanel& marker = *RenderObjectController::Instance()->dropPanel;
  Own(overlay)
      ->AddPrepared<TweenMaterialColor>([&](TweenMaterialColor& pulse) {
        pulse.materialProperty = "_TintColor";
        // Colours and loop time come from the marker's template values, so they can be tuned there
        // without a change to this code.
        pulse.from = marker.overlayColor1;
        pulse.to = marker.overlayColor2;
        pulse.duration = marker.loopTime;
        pulse.style = Tween::Style::PingPong;
      })
      ->PlayForward();
}

void PracticePuttingDropCommand::SetupPin() const {
  const HoleSession& hole = *GameLogic::Game().ActiveHoleSession();
  const Vector3 cup = hole.holeDef->GetRenderObjectPosition(hole.pinId).EnginePosition();
  PinController& pin = *RenderObjectController::Instance()->pinController;
  // The pin is placed on the terrain's ground point at the cup, not at the height given by the
  // hole definition.
  pin.SetupHole(hole, GameLogic::Game().activeHoleData->terrain->GetGroundPoint(cup));
  pin.BeginShotSetup(GameLogic::ActiveShot());
  pin.SetupShot();
}

// The position arrives already converted by the panel, which also made sure that it lies on the
// green; hence the fixed surface and depth 0. The shot is written before the click is faked, so it
// is complete when RunInternal goes on.
void PracticePuttingDropCommand::HandleOnMarkerDropped(const Vector3& position) {
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.startPos = position;
  shot.startSurfaceId = "Green";
  shot.startSurfaceDepth = 0;
  click->FakeClick(gameObject);
}
