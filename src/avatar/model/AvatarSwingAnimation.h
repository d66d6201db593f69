#pragma once
#include "core/terms/SwingType.h"
#include "engine/object/Transform.h"

class ModelValues;
struct ClubDef;

// The figure's swing animations. They differ from the player's `SwingType`: a full swing looks different with a wood
// and with an iron.
ENUM(AvatarSwingType, Menu, FullFar, FullClose, Flop, Pitch, Chip, Putt)

AvatarSwingType GetAvatarSwingAnimationType(const ClubDef* club, SwingType swing);

// The timing of one kind of swing, and how a club is fitted to the hands for it.
struct AvatarSwingAnimation {
  float contactPointTime = 0;  // the share of the downswing after which the club meets the ball
  float totalSwingTime = 0;    // seconds
  Vector3 shaftScale{1}, shaftOffset{0}, gripScale{1}, gripOffset{0}, clubheadOffset{0};
  Vector3 clubrootOffsetRight{0}, clubrootRotationRight{0}, clubrootOffsetLeft{0}, clubrootRotationLeft{0};

  float ContactTime() const { return totalSwingTime * contactPointTime; }
  // Start of the downswing in its clip: the higher the club was raised, the earlier.
  float DownswingStart(float power) const;

  // Reads the values that the rig's model has under this name: "drive.contactPointTime" and so on.
  static AvatarSwingAnimation Read(const ModelValues& values, const std::string& name);
};
