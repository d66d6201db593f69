/*
 * Fills the sign's labels from the start and aim of a shot. Distance and height are worked out
 * separately, but one shared test picks the number format of both, so they switch together between
 * putts and full swings.
 */
#include "play/aim/aimer/AimSign.h"

#include <cmath>

#include "core/util/MathHelper.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/UnitHelper.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerRules.h"

static bool AimerShowsFeet() { return PlayerLogic::IsPlayerPutting() || GameLogic::DistanceIsInFeet(); }

void AimSign::Show(const ShotParameters& shot) {
  UpdateDistance(shot);
  UpdateElevation(shot);
}

void AimSign::UpdateDistance(const ShotParameters& shot) {
  // In a shot's positions z is the height, so the distance along the ground uses x and y.
  const float feet = MathHelper::GetDistanceXY(shot.startPos, shot.aimPos);
  distanceLabel->SetText(AimerShowsFeet() ? UnitHelper::GetDistanceFromFeet(feet, {}, "N1")
                                          : UnitHelper::GetRoundedDistanceFromFeet(feet));
  distanceUnitLabel->SetText(UnitHelper::GetUnitsFromFeet(feet));
}

void AimSign::UpdateElevation(const ShotParameters& shot) {
  // The sign of the rise picks the arrow and its size goes to the label: an aim 3 feet below the
  // ball gives -3, so the down arrow and 3. Level ground gets the up arrow.
  const float rise = shot.aimPos.z - shot.startPos.z, feet = std::abs(rise);
  elevationUpArrowSprite->SetActive(rise >= 0);
  elevationDownArrowSprite->SetActive(rise < 0);
  if (AimerShowsFeet()) {
    elevationLabel->SetText(UnitHelper::GetElevationInPuttFromFeet(feet));
    elevationUnitLabel->SetText(UnitHelper::GetElevationIPuttUnitFromFeet(feet));
  } else {
    elevationLabel->SetText(UnitHelper::GetElevationInSwingFromFeet(shot.distanceToPin, feet));
    elevationUnitLabel->SetText(UnitHelper::GetElevationInSwingUnitFromFeet(shot.distanceToPin, feet));
  }
}
