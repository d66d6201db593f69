#pragma once
#include <optional>

#include "engine/draw/Rect.h"

// Where the screen lies in a picture while a shot is set up. All is in pixels of the picture, y down.
struct ShotFraming {
  static constexpr float bottomMarginNormalized = 0.175f;     // of the screen belongs to the controls
  static constexpr float minAvatarHeightNormalized = 0.125f;  // of the screen: a smaller golfer isn't worth framing

  // How high the controls reach, which grow with the width of the screen: a row in the middle, and in the corners, a
  // quarter of the width each, the map and the swing button, which may change places.
  static constexpr float controlsOfWidth = 0.127f, cornersOfWidth = 0.255f;
  static bool IsInCorner(float x) { return x < 0.25f || x > 0.75f; }  // 0 to 1 across the screen

  Rect image;
  Vector2 windowSize{0, 0};
  std::optional<Rect> golfer, aimer, pin;  // absent: behind the camera

  std::optional<Rect> FindWindow() const;  // nothing when none of the three is in the picture
};
