#pragma once
#include <optional>
#include <vector>

#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

// Receives the touches on its object; if disabled, they reach the objects behind. Covers the widget unless another area
// is set, and is never smaller than `leastSize`.
class Collider final : public Component {
 public:
  Rect Area() const;      // in the object's space
  Rect SeenArea() const;  // without the margin that `leastSize` adds
  void SetArea(const Rect& to) { area = to; }

  Vector2 leastSize{0, 0};

  double ThereSince() const { return thereSince; }  // when the object appeared; unlocking a control doesn't change this
  void BeginAnew();  // call when a control's function changes: a press meant for the old one is ignored

  static const std::vector<Collider*>& All();
  void Created() override;
  void Enabled() override;
  void Disabled() override { isNew = IsEnabled(); }
  void Destroyed() override;

 private:
  double thereSince = 0;
  bool isNew = true;
  std::optional<Rect> area;
};
