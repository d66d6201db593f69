#pragma once
#include <span>

#include "engine/draw/Curve.h"
#include "engine/ui/templates/TemplateParts.h"

class PuttCone;

// The line that a putt would roll, with a disc at its end that grows with its length. The world has one.
class PuttVisualization final : public TemplateParts {
 public:
  static Ref<PuttVisualization> Create(GameObject* parent);

  void Start();
  void Stop();
  void UpdateVisualization(std::span<const Vector3> path);  // as the server counts; fewer than two points are no line

  void LateUpdate() override;

 private:
  void ShowCircle(float radius);

  Part<GameObject> sphere{this, "sphere"}, circle{this, "circle"};
  Part<PuttCone> trail{this, "trail"};
  Value<Curve> radiusCurve{this, "radiusCurve", {}};  // of the disc, by the length of the line

  bool isActive = false, isDirty = false;
  float distance = 0;
};
