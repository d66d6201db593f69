/*
 * Turns presses, drags and keyboard steps into a value, which the base class limits, shows and
 * reports. Presses and drags both read the last pointer position, and a release sets the value
 * before it is reported.
 */
#include "engine/ui/controls/Slider.h"

#include "engine/ui/UiRoot.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void Slider::Created() {
  auto* events = PointerEvents::Of(gameObject);
  events->keepsDrags = true;
  events->onPress.Add(this, &Slider::OnPress);
  events->onDrag.Add(this, &Slider::OnDrag);
}

void Slider::Show() {
  ProgressBar::Show();
  if (Widget* thumb = FindPiece("Thumb")) {
    thumb->MakePlacing().at = {Value(), 0.5f};
    thumb->MarkLayout();
  }
}

void Slider::OnPress(GameObject* /*object*/, bool pressed) {
  if (!IsEnabled()) return;
  Follow(UiInput::LastPosition());
  if (!pressed) onThumbReleased.Raise(this);
}
void Slider::OnDrag(GameObject* /*object*/, Vector2 /*by*/) {
  if (IsEnabled()) Follow(UiInput::LastPosition());
}

// The thumb's middle goes under the finger.
void Slider::Follow(const Vector2& pixel) {
  const auto* widget = gameObject->Find<Widget>();
  const UiRoot* root = UiRoot::Above(gameObject);
  if (!widget || !root) return;
  const Vector3 world = root->Camera()->ScreenToWorld(Vector3(pixel, 0));
  const Rect track = widget->LocalRect();
  const Widget* thumb = FindPiece("Thumb");
  const float half = thumb ? float(thumb->Width()) / 2 : 0;
  const float at = gameObject->transform.InverseTransformPoint(world).x - track.min.x - half;
  // On a track 200 wide with a thumb of 20, the thumb's middle travels 180. A finger 100 from the
  // left gives 90 / 180 = 0.5.
  const float share = std::clamp(at / std::max(track.Width() - 2 * half, 1.0f), 0.0f, 1.0f);
  // With 5 steps, a share of 0.6 becomes round(2.4) / 4 = 0.5.
  SetValue(steps > 1 ? std::round(share * float(steps - 1)) / float(steps - 1) : share);
}

void Slider::Nudge(int direction) {
  // Without steps, one nudge moves by 1 / 20.
  SetValue(Value() + float(direction) / float(steps > 1 ? steps - 1 : 20));
  onThumbReleased.Raise(this);
}
