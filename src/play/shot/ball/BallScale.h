#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Enlarges a ball that is far away, so that it never gets smaller than a few pixels.
class BallScale final : public TemplateParts {
 public:
  void LateUpdate() override;

 private:
  Part<GameObject> sphere{this, "sphere"};
  Value<float> minimumScale{this, "minimumScale", 1};     // minimum pixels per foot
  Value<bool> adjustHeight{this, "adjustHeight", false};  // the ball grows upward instead of into the ground
  Value<Vector3> axisVector{this, "axisVector", Vector3(1)};
};
