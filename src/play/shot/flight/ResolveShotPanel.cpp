/*
 * Measures two distances in each frame and writes them to labels: from the golfer to the ball, and
 * from the ball to the hole or target. Both ignore differences in height. Started sets the texts
 * that don't change, and Refresh rewrites the numbers, or leaves them alone while there is no
 * ball. GetDistanceAndUnits turns feet into text, with CountsInFeet choosing between feet and
 * yards.
 */
#include "play/shot/flight/ResolveShotPanel.h"

#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/ErrorTrackingManager.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/options/OptionsLogic.h"
#include "venue/VelMoraLogic.h"

PANEL(CreateResolveShotPanel, ResolveShotPanel, "ResolveShotPanel", FixedSize)

namespace {
float FeetBetween(const GameObject& one, const GameObject& other) {
  return MathHelper::GetDistanceXZ(one.transform.Position(), other.transform.Position());
}
float FeetToTarget(const RenderObjectController& objects) {
  if (GameLogic::IsVelMoraGame()) {
    // The target's position is in server coordinates and has to be converted before it is compared
    // with the ball's.
    const Vector3 target = GameLogic::Game().ActiveHoleSession()->holeDef->FindVelmoraTargetPosition(
        VelMoraLogic::FindPreviousBonusTargetId());
    return MathHelper::GetDistanceXZ(objects.ball->transform.Position(), MathHelper::JexToEnginePosition(target));
  }
  return FeetBetween(*objects.ball, *objects.hole);
}
}  // namespace

void ResolveShotPanel::Started() {
  LeaveBreadcrumb(51);
  const bool hasMonitor = CurrentSwing().hasOwnFigures;  // the device's own panel shows the shot's length
  // With a monitor only one pair of labels remains, and it shows the distance to the target.
  // Refresh makes the same choice, and the two must agree.
  holeDistanceGO->SetActive(!hasMonitor);
  LeaveBreadcrumb(59);
  CheckIfDistanceIsShown();
  LeaveBreadcrumb(69);
  shotDistancePrefixLabel->SetText(StringTable::GetString(hasMonitor ? "distanceToHole" : "ShotDistance:"));
  distanceToHolePrefix->SetText(
      StringTable::GetString(GameLogic::Round().hasPin ? "distanceToHole" : "distanceToTarget"));
  LeaveBreadcrumb(79);
  Refresh();
  // Cleared last, so that the Refresh above still leaves its breadcrumbs.
  isStarting = false;
}

void ResolveShotPanel::Update() { Refresh(); }

// Only in the first frame: breadcrumbs in every frame would displace all others.
void ResolveShotPanel::LeaveBreadcrumb(int step) const {
  if (isStarting) ErrorTrackingManager::LeaveBreadcrumb("RseolveShotPanel - Start - Line " + std::to_string(step));
}

void ResolveShotPanel::CheckIfDistanceIsShown() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  // Only a ball within a foot of the golfer gets past this; the slide is then set to its end and
  // switched off.
  if (!objects || !objects->ball || FeetBetween(*objects->avatar, *objects->ball) > 1) return;
  shotSlide->Sample(1, true);
  shotSlide->SetEnabled(false);
}

void ResolveShotPanel::Refresh() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (!objects || !objects->ball) return;
  const auto show = [](const Reading& reading, Label& distance, Label& units) {
    distance.SetText(reading.distance);
    units.SetText(reading.units);
  };
  LeaveBreadcrumb(86);
  const Reading shot = GetDistanceAndUnits(FeetBetween(*objects->avatar, *objects->ball), Measure::Shot);
  LeaveBreadcrumb(96);
  const Reading target = GetDistanceAndUnits(FeetToTarget(*objects), Measure::ToTarget);
  LeaveBreadcrumb(104);
  if (CurrentSwing().hasOwnFigures) {
    LeaveBreadcrumb(115);
    return show(target, *shotDistanceLabel, *shotDistanceUnitsLabel);
  }
  LeaveBreadcrumb(129);
  show(shot, *shotDistanceLabel, *shotDistanceUnitsLabel);
  show(target, *distanceToHoleLabel, *distanceToHoleUnitsLabel);
}

// The order decides. In training the distance to the target is in feet even in a round without a
// putter, and the shot's own length is in feet only for a putt in a skill challenge. Outside
// training, a skill challenge gives a full swing in yards but its distance to the target in feet.
bool ResolveShotPanel::CountsInFeet(Measure measure) const {
  if (isFTE && measure == Measure::ToTarget) return true;
  if (!GameLogic::Round().hasPutter) return false;
  const bool isPutt = GameLogic::ActiveShot().swingType == SwingType::Putt;
  return GameLogic::IsSkillChallenge() ? isPutt || measure == Measure::ToTarget : isPutt && !isFTE;
}

ResolveShotPanel::Reading ResolveShotPanel::GetDistanceAndUnits(float feet, Measure measure) const {
  using MathHelper::RoundToTheRightInt;
  if (!OptionsLogic::UsesStandardMeasurement()) {
    return {UnitHelper::GetRoundedDistanceFromFeet(feet), UnitHelper::GetUnitsFromFeet(feet)};
  }
  if (!CountsInFeet(measure)) {
    // Rounded before the unit is chosen: 4 feet are 1.33 yards, shown as 1 with the singular unit.
    const int yards = RoundToTheRightInt(UnitHelper::FeetToYards(feet));
    return {ToText(yards), StringTable::GetString(yards == 1 ? "unit.YD" : "unit.YDS")};
  }
  // Up to 10 feet one decimal is kept, so 7.3 stays 7.3, while 12.4 becomes 12.
  return {feet > 10 ? ToText(RoundToTheRightInt(feet), "N0") : ToText(feet, "F1"), StringTable::GetString("unit.FT")};
}
