/*
 * Turns one wind value into the properties of a cloth by reading all curves at the same point.
 * Update calls SetValue when `value` was changed directly.
 */
#include "avatar/model/InteractiveClothCurve.h"

#include <algorithm>
#include <limits>

#include "engine/object/GameObject.h"

void InteractiveClothCurve::SetValue(float to) {
  // Both are set before the search for a cloth, so an object without one isn't searched again in
  // each frame.
  value = currentValue = to;
  Cloth* cloth = gameObject->Find<Cloth>();
  if (!cloth) return;
  // A value of 5 with a maximum of 20 reads the curves at 0.25.
  const float t = maxValue > 0 ? std::clamp(value / maxValue, 0.0f, 1.0f) : 0;
  const auto share = [t](const Curve& curve) { return std::clamp(curve.At(t), 0.0f, 1.0f); };
  cloth->bendingStiffness = share(bendingStiffness);
  cloth->stretchingStiffness = std::max(share(stretchingStiffness), std::numeric_limits<float>::denorm_min());
  cloth->damping = share(damping);
  cloth->externalAcceleration = {externalAccelerationX.At(t), externalAccelerationY.At(t), externalAccelerationZ.At(t)};
  cloth->randomAcceleration = {randomAccelerationX.At(t), randomAccelerationY.At(t), randomAccelerationZ.At(t)};
  cloth->useGravity = useGravity.At(t) >= 0.5f;
  cloth->friction = share(friction);
}

void InteractiveClothCurve::Update() {
  if (currentValue != value) SetValue(value);
}
