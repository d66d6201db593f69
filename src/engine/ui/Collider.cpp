#include "engine/ui/Collider.h"

#include "engine/ui/Widget.h"

Rect Collider::Area() const {
  if (area) return *area;
  const auto* widget = gameObject->Find<Widget>();
  if (!widget) return {};
  const Rect own = widget->LocalRect();
  const Vector2 more = glm::max((leastSize - own.Size()) * 0.5f, Vector2(0));
  return {own.min - more, own.max + more};
}
