#include "engine/ui/scrolling/ScrollBar.h"

#include "engine/ui/UiRoot.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/PointerEvents.h"

void ScrollBar::Created() {
  auto* events = PointerEvents::Of(gameObject);
  events->keepsDrags = true;
  events->onDrag.Add(this, &ScrollBar::OnDrag);
  // Otherwise the bar couldn't become shorter than its thumb when the screen gets lower.
  if (auto* widget = gameObject->Find<Widget>()) widget->MakePlacing().hidesMore = true;
}

// Also called before the first layout, when the bar may not have its final size.
bool ScrollBar::IsUpright() const {
  const auto* widget = gameObject->Find<Widget>();
  if (!widget) return false;
  if (widget->FindAnchor(Side::Top) && widget->FindAnchor(Side::Bottom)) return true;
  const Placing* placing = widget->FindPlacing();
  const auto side = [](const Length* length, int now) {
    return length && length->kind == Length::Kind::Fixed ? length->value : float(now);
  };
  return side(placing ? &placing->height : nullptr, widget->Height()) >
         side(placing ? &placing->width : nullptr, widget->Width());
}

void ScrollBar::Show(float newValue, float newSize) {
  newValue = std::clamp(newValue, 0.0f, 1.0f);
  newSize = std::clamp(newSize, 0.0f, 1.0f);
  if (newValue == value && newSize == size) return;
  value = newValue;
  size = newSize;
  GameObject* thumb = gameObject->FindChild("Thumb");
  auto* shape = thumb ? thumb->Find<Widget>() : nullptr;
  const auto* widget = gameObject->Find<Widget>();
  if (!shape || !widget) return;
  Placing& placing = shape->MakePlacing();
  const float length = float(IsUpright() ? widget->Height() : widget->Width());
  const Length part{Length::Kind::Fixed, std::max(std::min(24.0f, length), length * size)};
  (IsUpright() ? placing.height : placing.width) = part;
  placing.at = IsUpright() ? Vector2(0.5f, 1 - value) : Vector2(value, 0.5f);
  shape->MarkLayout();
}

void ScrollBar::Fade(bool in) {
  if (in != faded) return;
  faded = !in;
  TweenAlpha::Begin(gameObject, 0.2f, in ? 1 : 0);
}

void ScrollBar::OnDrag(GameObject* /*object*/, Vector2 by) {
  const auto* widget = gameObject->Find<Widget>();
  const UiRoot* root = UiRoot::Above(gameObject);
  if (!widget || !root || size >= 1) return;
  const Vector2 way = by * root->UnitsPerPixel();
  const float room = float(IsUpright() ? widget->Height() : widget->Width()) * (1 - size);
  Show(value + (IsUpright() ? -way.y : way.x) / std::max(room, 1.0f), size);
  onChange.Raise(this);
}
