#pragma once
#include "engine/draw/Curve.h"
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

// The physical properties of an object's cloth, for the code that moves it.
class Cloth final : public Component {
 public:
  float bendingStiffness = 0, stretchingStiffness = 1, damping = 0, friction = 0.5f;
  Vector3 externalAcceleration{0}, randomAcceleration{0};
  bool useGravity = true;
};

// Makes the cloth on its object follow the wind, through curves from 0 (calm) to 1 (`maxValue` and more).
class InteractiveClothCurve final : public Component {
 public:
  Curve bendingStiffness, stretchingStiffness, damping, useGravity, friction;
  Curve externalAccelerationX, externalAccelerationY, externalAccelerationZ;
  Curve randomAccelerationX, randomAccelerationY, randomAccelerationZ;
  float value = 0, maxValue = 1;

  void SetValue(float to);  // takes effect at once; a change of `value` only in the next frame
  void Update() override;

 private:
  float currentValue = 0;
};
