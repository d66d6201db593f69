/*
 * Chooses the animation for a swing, loads its timing and club fitting from the rig's values, and
 * computes where a downswing has to start.
 */
#include "avatar/model/AvatarSwingAnimation.h"

#include "engine/models/ModelValues.h"
#include "shop/equipment/ClubDef.h"

AvatarSwingType GetAvatarSwingAnimationType(const ClubDef* club, SwingType swing) {
  // Without a club, full swings and punches count as close ones.
  const bool isLong = club && (club->clubClass == "Driver" || club->clubClass == "Wood" || club->clubClass == "Hybrid");
  switch (swing) {
    case SwingType::Chip: return AvatarSwingType::Chip;
    case SwingType::Flop: return AvatarSwingType::Flop;
    case SwingType::Pitch: return AvatarSwingType::Pitch;
    case SwingType::Putt: return AvatarSwingType::Putt;
    case SwingType::Full:
    case SwingType::Punch: return isLong ? AvatarSwingType::FullFar : AvatarSwingType::FullClose;
  }
  return AvatarSwingType::FullClose;
}

// Mixes seconds with fractions of the clip. That is only correct for downswings of one second, as all rigs have.
float AvatarSwingAnimation::DownswingStart(float power) const {
  // With a total of 1, contact at 0.5 and power 0.8, the start is 1 * 0.5 * 0.2 = 0.1. Power 0
  // would give 0.5, the contact itself, so it is cut to 0.49. The outer limit keeps the start from
  // going negative when power exceeds 1 or contact comes before 0.01.
  return std::max(std::min(totalSwingTime * ContactTime() * (1 - power), ContactTime() - 0.01f), 0.0f);
}

AvatarSwingAnimation AvatarSwingAnimation::Read(const ModelValues& values, const std::string& name) {
  AvatarSwingAnimation swing;
  // Hands over the field's present value as the fallback, so the defaults in the struct serve for
  // values that the model lacks.
  const auto read = [&](const char* field, auto& value) { value = values.Get(name + "." + field, value); };
  read("contactPointTime", swing.contactPointTime);
  read("totalSwingTime", swing.totalSwingTime);
  read("shaftScale", swing.shaftScale);
  read("shaftOffset", swing.shaftOffset);
  read("gripScale", swing.gripScale);
  read("gripOffset", swing.gripOffset);
  read("clubheadOffset", swing.clubheadOffset);
  read("clubrootOffsetRight", swing.clubrootOffsetRight);
  read("clubrootRotationRight", swing.clubrootRotationRight);
  read("clubrootOffsetLeft", swing.clubrootOffsetLeft);
  read("clubrootRotationLeft", swing.clubrootRotationLeft);
  return swing;
}
