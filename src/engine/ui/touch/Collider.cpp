#include "engine/ui/touch/Collider.h"

#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/touch/UiInput.h"

static ProcessWide<std::vector<Collider*>> all;

const std::vector<Collider*>& Collider::All() { return *all; }
void Collider::Created() { all->push_back(this); }
void Collider::Enabled() {
  if (std::exchange(isNew, false)) thereSince = Clock::UnscaledTime();
}
void Collider::BeginAnew() {
  thereSince = Clock::UnscaledTime();
  if (UiInput::CurrentTouch().pressed == gameObject) UiInput::StopDrag();  // the finger is still down
}
void Collider::Destroyed() { std::erase(*all, this); }

Rect Collider::SeenArea() const {
  if (area) return *area;
  if (const auto* panel = gameObject->Find<UiPanel>(); panel && panel->Clips()) {
    const Vector4 region = panel->FinalClipRegion();
    return Rect::Around(Vector2(region), {region.z, region.w});
  }
  const auto* widget = gameObject->Find<Widget>();
  return widget ? widget->LocalRect() : Rect();
}
Rect Collider::Area() const {
  const Rect seen = SeenArea();
  const Vector2 more = glm::max((leastSize - seen.Size()) * 0.5f, Vector2(0));
  return {seen.min - more, seen.max + more};
}
