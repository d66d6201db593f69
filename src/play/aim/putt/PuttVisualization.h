#pragma once
#include <span>

#include "ui/TemplateValues.h"

class PuttCone;

// The line that a putt would roll, with a disc at its end that grows with its length. The world has one.
class PuttVisualization final : public TemplateParts {
 public:
  static Ref<PuttVisualization> Create(GameObject* parent);

  void Start();
  void Stop();
  void UpdateVisualization(std::span<const Vector3> path);  // server coordinates; fewer than two points hide the line

 private:
  void HideLine();
  float RadiusFor(float length) const;

  Part<GameObject> sphere{this, "sphere"}, circle{this, "circle"};
  Part<PuttCone> trail{this, "trail"};
  Value<NumberList> radiusCurve{this, "radiusCurve", {}};  // pairs of the line's length and the disc's radius

  bool isActive = false;
};
