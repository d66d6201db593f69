#pragma once
#include "engine/object/Component.h"

// Points where the wind blows as the camera sees it, and trembles with the gusts.
class WindArrow final : public Component {
 public:
  void Show(float direction, float jitter);  // degrees on the course

 private:
  void Created() override;
  void Update() override;
  void TurnToCamera();

  float windDirection = 0;
  float windDirectionBase = 0;  // clockwise from the way the camera looks
  float windDirectionJitMagnitude = 0;
};
