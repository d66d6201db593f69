/*
 * Moves the attachments along one axis while the player drags, and lets tweens finish the slide on
 * release. `travelled` holds the offset reached so far, and `location` the place that the last
 * tween was started for. A press and a release both reset the drag state.
 */
#include "ui/widgets/ClickDragButton.h"

#include "engine/ui/UiRoot.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/PointerEvents.h"

using TweenType = TweenPositionToLocation::TweenType;

void ClickDragButton::Started() {
  places = PartOf<TweenPositionToLocation>(gameObject);
  location = places->StartLocation();
  auto* pointer = PointerEvents::Of(gameObject);
  pointer->keepsDrags = true;
  pointer->onPress.Add(this, [this](GameObject*, bool pressed) { ButtonPress(pressed); });
  pointer->onDrag.Add(this, [this](GameObject*, Vector2 by) { ButtonDrag(by); });
}

void ClickDragButton::ButtonPress(bool pressed) {
  if (!pressed) {
    const auto from = wasDragged ? places->Nearest(travelled) : location;
    for (GameObject* object : attachments) {
      // `from` is fixed before the loop, because each pass overwrites `location`.
      location = places->Begin(object, wasDragged ? TweenType::Drag : TweenType::Click, from);
    }
    travelled = places->PlaceOf(location);
  }
  wasDragged = false;
  doTween = true;
}

void ClickDragButton::ButtonDrag(const Vector2& by) {
  wasDragged = true;
  const Vector2 end = places->PlaceOf((*places->positions).front().toLocation);
  const Vector2 axis = end.x != 0 ? Vector2(1, 0) : Vector2(0, 1);
  const auto* root = UiRoot::Above(gameObject);
  const Vector2 to = travelled + by * axis * (root ? root->UnitsPerPixel() : 1);
  // Dividing by the end makes its sign irrelevant: with the end at -80, an offset of -20 gives
  // 0.25.
  const float share = glm::dot(to, axis) / glm::dot(end, axis);  // 0 at the start, 1 at the other end
  doTween = doTween && share > 0 && share < 1;
  if (!doTween) return;
  travelled = to;
  for (GameObject* object : attachments) TweenPosition::BeginAside(object, 0, travelled);
}
