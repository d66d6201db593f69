#include "play/aim/meter/PuttGuide.h"

#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/ClubDef.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTEMode.h"
#include "ui/tweens/PlayTweenHelper.h"

void PuttGuide::Begin(const std::shared_ptr<ShotParameters>& followed) {
  shot = followed;
  OptionsLogic::OnPuttingPowerChange->Add(this, &PuttGuide::OnPuttingPowerOptions);
  closeTooltipButton->onClick.Add(this, [this](GameObject*) { PuttToolTipVisibility(false); });
}

void PuttGuide::SizeComponents(const SwingMeterDisplay& meter) {
  constexpr int width = 15;
  constexpr float height = 0.9F;  // of the meter's
  meterWidth = meter.Width();
  meter.SetSize(*puttPowerBand, width, height);
  meter.SetSize(*puttPowerBandGlow, width, height);
  const float quarter = float(meterWidth / 2) / 2;
  SwingMeterDisplay::SetXY(*putterTooltip, -quarter, meter.Edge());
  SwingMeterDisplay::SetXY(*putterTooltipArrow, -quarter, meter.Edge());
  SwingMeterDisplay::SetXY(*puttPreviewMarker, 0, 0);
  SetPuttPreviewMarker();
  OnPuttingPowerOptions();
  CalculatePuttPowerBand(true);
}

void PuttGuide::OnShotParameterUpdate(int flags) {
  using Flags = ShotParameters::EventFlags;
  if (flags & Flags::PuttDefsIndexChange) {
    const auto club = SwingMeterLogic::GetActiveClubDef();
    if (!club || club->type != "P") return;
    CalculatePuttPowerBand(false);
    autoChangePuttBand = false;
  }
  // The marker shows a power, whose place on the meter depends on the putt's strength.
  if (flags & (Flags::PuttDefsIndexChange | Flags::PowerBandPuttDefsIndexChange)) SetPuttPreviewMarker();
  if (flags & Flags::AimPos) CalculatePuttPowerBand(autoChangePuttBand);
}

void PuttGuide::OnPuttingPowerOptions() {
  if (!CurrentSwing().hasMeter || !GameLogic::Round().hasPutter) return;
  puttPowerBand->gameObject->SetActive(PlayerLogic::DisplayPuttingPower());
  CalculatePuttPowerBand(true);
}

void PuttGuide::CalculatePuttPowerBand(bool autoChangePuttStrength) {
  if (!GameLogic::Round().hasPutter) return ShowBand({});
  const bool isTaught = FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting;
  if (!PlayerLogic::DisplayPuttingPower() && !isTaught) return;
  if (shot->puttDefs.empty()) return ShowBand({});

  const float estimate = SwingMeterRules::EstimatePuttFeet(
      shot->startPos, shot->aimPos, GameLogic::Game().GetGreenSpeed(), elevationChangeMultiplierPuttingPower);
  const int suited = int(SwingMeterRules::PuttStrengthFor(estimate, shot->puttDefs));
  if (autoChangePuttStrength && suited != shot->puttDefsIndex) {
    shot->puttDefsIndex = suited;
    shot->NotifyChanges(ShotParameters::EventFlags::PowerBandPuttDefsIndexChange);
  }
  const float feet = float(SwingMeterLogic::FindPuttStrength(*shot)->feet);
  ShowBand(SwingMeterRules::PuttBandFor(estimate, feet, meterWidth / 2));
}

void PuttGuide::ShowBand(const SwingMeterRules::PuttBand& band) {
  const float middle = -band.from - float(band.width) / 2;
  puttPowerBand->SetWidth(band.width);
  puttPowerBandGlow->SetWidth(band.width);
  SwingMeterDisplay::SetX(*puttPowerBand, -band.from);
  SwingMeterDisplay::SetX(*puttPowerBandGlow, middle);
  puttPowerBand->gameObject->SetActive(band.fits);
  if (band.fits) SwingMeterDisplay::SetX(*putterTooltipArrow, middle);
}

void PuttGuide::PlayGlow() {
  puttPowerBandGlow->gameObject->SetActive(true);
  PlayTweenHelper::PlayGroupOn({Ref<GameObject>(puttPowerBandGlow->gameObject)}, 0);
}

void PuttGuide::PuttToolTipVisibility(bool isVisible) {
  putterTooltip->gameObject->SetActive(isVisible);
  putterTooltipArrow->gameObject->SetActive(isVisible);
}

void PuttGuide::DisplayPreviewMarker(bool isShown) { puttPreviewMarker->gameObject->SetActive(isShown); }
void PuttGuide::SetPuttPreviewMarker() {
  const float power = SwingMeterLogic::GetPreviewMeterPower(*shot);
  SwingMeterDisplay::SetX(*puttPreviewMarker, float(-SwingMeterRules::BackSwingWidth(power, float(meterWidth))));
}
