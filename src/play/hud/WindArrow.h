#pragma once
#include "engine/object/Component.h"

// Points in the wind's direction relative to the camera, and trembles with the gusts.
class WindArrow final : public Component {
 public:
  void Show(float direction, float jitter);  // degrees on the course

 private:
  void Created() override;
  void Update() override;
  void TurnToCamera();

  float windDirection = 0;
  float windDirectionBase = 0;  // degrees clockwise from the camera's direction
  float windDirectionJitMagnitude = 0;
};
