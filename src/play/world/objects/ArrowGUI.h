#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Computes where the arrow to the ball is shown. Lengths are for a screen of 916 x 519, and are scaled.
struct ArrowLayout {
  Vector2 marginBottomLeft{0}, marginTopRight{0};
  float onScreenRadius = 30;  // distance from the ball
  bool useStaticRotationOnScreen = false, staticRotationChangesDirection = false;
  float staticRotationValue = 0;

  struct Place {
    Vector2 position;  // pixels from the middle of the screen
    float angle;       // degrees; 0 points down, 90 to the right
  };
  // `ball` has x and y from -0.5 to 0.5 across the screen, and the depth as z.
  Place Find(const Vector3& ball, const Vector2& screen) const;

  static bool IsInPicture(const Vector3& ball);
  static float PixelsPerUnit(const Vector2& screen);

 private:
  Vector2 ClampFinalPosition(Vector2 position, const Vector2& ball, const Vector2& direction,
                             const Vector2& screen) const;
};

// The arrow that points at a ball outside the screen, and optionally at one inside.
class ArrowGUI final : public TemplateParts {
 public:
  Weak<GameObject> trackedObject;
  bool shouldHide = true;
  bool shouldUseAlternateMargin = false;  // while the lower edge is free of controls

  void RenderUpdate();

  void Created() override;

 private:
  Vector3 ViewportPosition() const;
  ArrowLayout Layout() const;

  Part<GameObject> indicator{this, "indicator"};
  Part<GameObject> ballIcon{this, "ballIcon"};
  Value<Vector2> marginBottomLeft{this, "marginBottomLeft", {0, 0}};
  Value<Vector2> marginBottomLeftAlt{this, "marginBottomLeftAlt", {0, 0}};
  Value<Vector2> marginTopRight{this, "marginTopRight", {0, 0}};
  Value<float> onScreenRadius{this, "onScreenRadius", 30};
  Value<float> scaleFactor{this, "scaleFactor", 1};
  Value<float> arrowScale{this, "arrowScale", 1};
  Value<bool> useStaticRotationOnScreen{this, "useStaticRotationOnScreen", false};
  Value<float> staticRotationValue{this, "staticRotationValue", 0};
  Value<bool> staticRotationChangesDirection{this, "staticRotationChangesDirection", false};
  bool drawWhenOnScreen = false;
};
Ref<ArrowGUI> CreateArrowGUI();
