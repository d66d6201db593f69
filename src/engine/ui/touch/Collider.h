#pragma once
#include <optional>
#include <vector>

#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

// Takes touches for its object. Switched off, it lets them through to what lies behind. It is as large as the widget,
// unless an area is set, and never smaller than a finger needs.
class Collider final : public Component {
 public:
  Rect Area() const;      // in the object's space
  Rect SeenArea() const;  // without what a small control has around it for fingers
  void SetArea(const Rect& to) { area = to; }

  Vector2 leastSize{0, 0};

  double ThereSince() const { return thereSince; }  // when its object came; a lock that opens doesn't count
  void BeginAnew();  // its object does something else from now on: a press for what it did before doesn't count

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
