#pragma once
#include <optional>

#include "engine/draw/Rect.h"

// Chooses the part of the picture that the screen shows during shot setup. Rects are in pixels of the picture, y down.
struct ShotFraming {
  static constexpr float bottomMarginNormalized = 0.175f;     // share of screen height that the controls cover
  static constexpr float minAvatarHeightNormalized = 0.125f;  // share of screen height; a smaller golfer is ignored

  // Height of the controls as a share of the screen's width: the row in the middle, and the map and the swing button in
  // the corners. The right corner is wider, because the button that slows the meter lies above the end of the row.
  static constexpr float controlsOfWidth = 0.127f, cornersOfWidth = 0.255f;
  static bool IsInCorner(float x) { return x < 0.25f || x > 0.7f; }  // 0 to 1 across the screen

  Rect image;
  Vector2 windowSize{0, 0};
  std::optional<Rect> golfer, aimer, pin;  // empty if behind the camera

  std::optional<Rect> FindWindow() const;  // empty if none of the three is in the picture
};
