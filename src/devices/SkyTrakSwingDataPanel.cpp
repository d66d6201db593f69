/*
 * Shows the measured swing and the ball's distance, and lets the player switch the device between
 * normal and putting mode. Init prepares the panel for setting up a shot and follows the device
 * and the swing meter; SetData prepares it for the flight or the scorecard. During the flight
 * Update measures the distance each frame and keeps it in a process-wide value, from which another
 * instance can show it at the end of the hole.
 */
#include "devices/SkyTrakSwingDataPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/ui/motion/Tweens.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResult.h"
#include "play/texts/UnitHelper.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubLogic.h"
#include "state/devices/SkyTrakSwingDevice.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

static constexpr int scorecardDepth = 20;  // in front of the round's panels

PANEL(CreateSkyTrakSwingDataPanel, SkyTrakSwingDataPanel, "SkyTrakSwingDataPanel", FixedSize)

void SkyTrakSwingDataPanel::Enabled() {
  const bool isStandard = OptionsLogic::UsesStandardMeasurement();
  distanceUnitLabel->SetText(StringTable::GetString(isStandard ? "unit.YDS.longName" : "unit.METER.longName"));
  speedUnitLabel->SetText(StringTable::GetString(isStandard ? "unit.MPH" : "unit.KPH"));
}

void SkyTrakSwingDataPanel::Init() {
  startBallPos = *SwingDeviceLogic::startPos;
  device = dynamic_cast<SkyTrakSwingDevice*>(SwingDeviceManager::Device());
  if (device) device->OnArmedDeviceUpdate.Add(this, &SkyTrakSwingDataPanel::UpdatePuttingOptions);
  buttonToggleMode->onClick.Add(this, [this](GameObject*) { ToggleSwingMode(); });
  // The mode button fades out while the swing meter is active. Its label is refreshed before it
  // fades in again, as the mode may have changed meanwhile.
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, [this](SwingMeterParameters&, int flags) {
    if (flags & SwingMeterParameters::Active) FadeModeButton(true);
    if (flags & SwingMeterParameters::Inactive) {
      UpdatePuttingOptions();
      FadeModeButton(false);
    }
  });
  UpdatePuttingOptions();
  if (const auto last = GameLogic::Game().ActivePlayerHoleSession().GetLastShotResult()) {
    DisplayShotResult(*last->shotParameters);
  } else {
    Reset();
  }
}

void SkyTrakSwingDataPanel::SetData(bool endOfHole) {
  trackTotalDistance = !endOfHole;
  // Clears the previous shot's distance before the results are shown. At the end of the hole it is
  // kept, because that is the value the scorecard needs.
  if (trackTotalDistance) *lastCalculatedTotalDistance = {0, GameLogic::ActiveShot().swingType == SwingType::Putt};
  buttonToggleMode->gameObject->SetActive(false);
  ShowOn(endOfHole ? backgroundBanner : backgroundInGameBanner);
  if (endOfHole) OffsetDepth(scorecardDepth);
  DisplayShotResult(GameLogic::ActiveShot());
}

void SkyTrakSwingDataPanel::Reset() {
  for (Label* label : std::initializer_list<Label*>{totalYards, ballSpeed, launchAngle, backSpin, sideSpin, horAngle}) {
    label->SetText("-");
  }
}

void SkyTrakSwingDataPanel::DisplayShotResult(const ShotParameters& shot) {
  const ShotData& swing = shot.skyTrakShotData;
  // Distance is also replaced by a dash here, since Reset covers all six figures.
  if (swing.totalSpeedMPH == 0) return Reset();  // no swing has been measured in this round
  ballSpeed->SetText(ToText(UnitHelper::GetRoundedSpeedFromMPH(swing.totalSpeedMPH)));
  launchAngle->SetText(ToText(int(swing.vertAngle)));
  backSpin->SetText(ToText(int(swing.backSpin)));
  sideSpin->SetText(ToText(int(swing.sideSpin)));
  // The number loses its sign and fraction, and an arrow gives the side: -3.7 becomes "<3", 2.5
  // becomes "2>".
  const std::string side = ToText(std::abs(int(swing.horzAngle)));
  horAngle->SetText(swing.horzAngle < 0 ? "<" + side : swing.horzAngle > 0 ? side + ">" : "0");
  // Zero means that no distance has been tracked since the last clearing, so the label keeps its
  // text.
  if (lastCalculatedTotalDistance->feet > 0) ShowDistance();
}

// ---- Distance

void SkyTrakSwingDataPanel::Update() {
  armedLogo->SetActive(device && device->isArmed());
  const RenderObjectController* objects = RenderObjectController::Instance();
  // Without a ball the last distance stays as it is, in the label and in the shared value.
  if (!trackTotalDistance || !objects || !objects->ball) return;
  const Vector3 way = objects->ball->transform.Position() - startBallPos;
  // Straight distance over the ground from the start, ignoring height: an offset of 30, 5, 40
  // gives 50 feet.
  lastCalculatedTotalDistance->feet = std::hypot(way.x, way.z);
  ShowDistance();
}
void SkyTrakSwingDataPanel::ShowDistance() {
  const auto& [feet, isPutt] = *lastCalculatedTotalDistance;
  totalYards->SetText(UnitHelper::GetRoundedDistanceFromFeet(feet, isPutt));
  // The unit is set along with the number because it depends on the distance and on whether this
  // is a putt, so the text from Enabled may not fit.
  distanceUnitLabel->SetText(UnitHelper::GetUnitsFromFeetLongname(feet, isPutt));
}

// ---- Swing mode

void SkyTrakSwingDataPanel::UpdateSwingModeVisuals() {
  buttonToggleMode->gameObject->SetActive(SwingDeviceLogic::ShouldDisplaySwingModeToggle());
  ShowOn(backgroundInGameBanner);
}
// Both banners share one set of figures, which moves to the visible one. The argument has to be
// one of the two banners, or both are hidden.
void SkyTrakSwingDataPanel::ShowOn(GameObject* background) {
  backgroundBanner->SetActive(background == backgroundBanner);
  backgroundInGameBanner->SetActive(background == backgroundInGameBanner);
  figures->SetParent(background);
}
void SkyTrakSwingDataPanel::UpdatePuttingOptions() {
  const bool isPutting = device && device->isPutting();
  labelToggleMode->SetText(StringTable::GetString(isPutting ? "skytrak.puttchip" : "skytrak.normal"));
}
void SkyTrakSwingDataPanel::ToggleSwingMode() {
  // This is the mode before the switch. The putter is matched only when changing to putting on the
  // green; otherwise a chip is. The label follows later through UpdatePuttingOptions.
  const bool isPutting = device && device->isPutting();
  ClubLogic::MatchClubToSwingType(!isPutting && GameLogic::IsOnGreen(true) ? SwingType::Putt : SwingType::Chip);
  SetSwingMode(!isPutting);
}
void SkyTrakSwingDataPanel::SetSwingMode(bool isPutting) {
  UpdateSwingModeVisuals();
  if (device) device->SetSwingMode(isPutting ? DeviceSwingMode::Putting : DeviceSwingMode::Default, true);
}
void SkyTrakSwingDataPanel::FadeModeButton(bool hide) {
  // An inactive button is left alone, so fading can't bring back one that SetData has switched
  // off.
  if (buttonToggleMode->gameObject->IsActive()) TweenAlpha::Begin(buttonToggleMode->gameObject, 1, hide ? 0 : 1);
}
