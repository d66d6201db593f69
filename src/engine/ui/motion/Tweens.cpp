#include "engine/ui/motion/Tweens.h"

#include "engine/ui/UiPanel.h"
#include "engine/ui/Widget.h"

TweenPosition* TweenPosition::BeginMove(GameObject* object, float duration, const Vector3& to, bool relative) {
  auto* tween = BeginOn<TweenPosition>(object, duration);
  tween->relative = relative;
  tween->SetStartToCurrent();
  tween->to = to;
  tween->Start();
  return tween;
}
TweenPosition* TweenPosition::Begin(GameObject* object, float duration, const Vector3& position) {
  return BeginMove(object, duration, position, false);
}
TweenPosition* TweenPosition::BeginAside(GameObject* object, float duration, const Vector2& offset) {
  return BeginMove(object, duration, Vector3(offset, 0), true);
}
Ref<Tween> TweenPosition::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenPosition::from, &TweenPosition::to, &TweenPosition::relative);
}
void TweenPosition::Step(float eased, bool /*finished*/) {
  const Vector3 at = glm::mix(from, to, eased);
  auto* widget = relative ? gameObject->Find<Widget>() : nullptr;
  if (widget) {
    widget->MoveFromPlace(Vector2(at));
  } else {
    gameObject->transform.SetLocalPosition(at);
  }
}
Vector3 TweenPosition::Current() const {
  const auto* widget = relative ? gameObject->Find<Widget>() : nullptr;
  return gameObject->transform.LocalPosition() - (widget ? Vector3(widget->Place(), 0) : Vector3(0));
}
void TweenPosition::SetStartToCurrent() { from = Current(); }
void TweenPosition::SetEndToCurrent() { to = Current(); }

TweenRotation* TweenRotation::Begin(GameObject* object, float duration, const Vector3& degrees) {
  return BeginTo<TweenRotation>(object, duration, degrees);
}
Ref<Tween> TweenRotation::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenRotation::from, &TweenRotation::to);
}
void TweenRotation::Step(float eased, bool /*finished*/) {
  gameObject->transform.SetLocalEulerAngles(glm::mix(from, to, eased));
}
void TweenRotation::SetStartToCurrent() { from = gameObject->transform.LocalEulerAngles(); }
void TweenRotation::SetEndToCurrent() { to = gameObject->transform.LocalEulerAngles(); }

TweenScale* TweenScale::Begin(GameObject* object, float duration, const Vector3& scale) {
  return BeginTo<TweenScale>(object, duration, scale);
}
Ref<Tween> TweenScale::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenScale::from, &TweenScale::to);
}
void TweenScale::Step(float eased, bool /*finished*/) {
  gameObject->transform.SetLocalScale(glm::mix(from, to, eased));
}
void TweenScale::SetStartToCurrent() { from = gameObject->transform.LocalScale(); }
void TweenScale::SetEndToCurrent() { to = gameObject->transform.LocalScale(); }

TweenAlpha* TweenAlpha::Begin(GameObject* object, float duration, float alpha) {
  return BeginTo<TweenAlpha>(object, duration, alpha);
}
Ref<Tween> TweenAlpha::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenAlpha::from, &TweenAlpha::to);
}
void TweenAlpha::Step(float eased, bool /*finished*/) {
  const float alpha = glm::mix(from, to, eased);
  if (auto* panel = gameObject->Find<UiPanel>()) {
    panel->SetAlpha(alpha);
  } else if (auto* widget = gameObject->Find<Widget>()) {
    widget->SetAlpha(alpha);
  }
}
float TweenAlpha::Current() const {
  if (const auto* panel = gameObject->Find<UiPanel>()) return panel->Alpha();
  const auto* widget = gameObject->Find<Widget>();
  return widget ? widget->Alpha() : 1;
}
void TweenAlpha::SetStartToCurrent() { from = Current(); }
void TweenAlpha::SetEndToCurrent() { to = Current(); }

TweenColor* TweenColor::Begin(GameObject* object, float duration, const Color& color) {
  return BeginTo<TweenColor>(object, duration, color);
}
Ref<Tween> TweenColor::CopyTo(GameObject* object) const {
  return Copy(*this, object, &TweenColor::from, &TweenColor::to);
}
void TweenColor::Step(float eased, bool /*finished*/) {
  if (auto* widget = gameObject->Find<Widget>()) widget->SetColor(Mix(from, to, eased));
}
void TweenColor::SetStartToCurrent() {
  if (const auto* widget = gameObject->Find<Widget>()) from = widget->Color();
}
void TweenColor::SetEndToCurrent() {
  if (const auto* widget = gameObject->Find<Widget>()) to = widget->Color();
}

TweenSize* TweenSize::Begin(GameObject* object, float duration, const Vector2& size) {
  return BeginTo<TweenSize>(object, duration, size);
}
Ref<Tween> TweenSize::CopyTo(GameObject* object) const { return Copy(*this, object, &TweenSize::from, &TweenSize::to); }
void TweenSize::Step(float eased, bool /*finished*/) {
  const Vector2 size = glm::mix(from, to, eased);
  if (auto* widget = gameObject->Find<Widget>()) widget->SetSize(int(std::lround(size.x)), int(std::lround(size.y)));
}
void TweenSize::SetStartToCurrent() {
  if (const auto* widget = gameObject->Find<Widget>()) from = {widget->Width(), widget->Height()};
}
void TweenSize::SetEndToCurrent() {
  if (const auto* widget = gameObject->Find<Widget>()) to = {widget->Width(), widget->Height()};
}
