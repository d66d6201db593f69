#pragma once
#include <string>

#include "engine/data/Enumeration.h"
#include "engine/object/Transform.h"

// A camera view of the figure in the menus.
struct AvatarCamera {
  NESTED_ENUM(CameraPosition, Full, Face, Shoe, Glove, Shirt, Pants, Profile, Settings, Apparel, Shaded)

  Vector3 position{0}, rotation{0};  // degrees
  std::string boneAttachment;        // part of the name of a bone that the camera follows
  Vector3 boneAttachmentOffset{0};
  CameraPosition cameraPosition = CameraPosition::Full;
  float fieldOfView = 60;
  bool useLookAt = false;  // looks at the bone
  Vector3 lookAtOffset{0};
  float lookAtZAxis = 0;                            // how much further back the camera then stands
  float avatarLeftAngle = 0, avatarRightAngle = 0;  // figure's rotation in degrees, for left- and right-handed players
};
