#include "ui/widgets/ClickDragButton.h"

#include "engine/ui/PointerEvents.h"
#include "engine/ui/Tweens.h"
#include "engine/ui/UiRoot.h"

void ClickDragButton::Started() {
  auto* pointer = PointerEvents::Of(gameObject);
  pointer->keepsDrags = true;
  pointer->onPress.Add(this, [this](GameObject*, bool pressed) { ButtonPress(pressed); });
  pointer->onDrag.Add(this, [this](GameObject*, Vector2 by) { ButtonDrag(by); });
}

void ClickDragButton::ButtonPress(bool pressed) {
  if (!pressed) {
    const bool goesToEnd = wasDragged ? travelled > tweenMax / 2 : !IsAtFinalPosition();
    MoveAll(goesToEnd ? *tweenMax : 0, clickTweenDuration);
  }
  wasDragged = false;
  doTween = true;
}
void ClickDragButton::ButtonDrag(const Vector2& by) {
  const auto* root = UiRoot::Above(gameObject);
  const float to = travelled + (isVertical ? by.y : by.x) * (root ? root->UnitsPerPixel() : 1);
  wasDragged = true;
  doTween = doTween && to > 0 && to < tweenMax;
  if (doTween) MoveAll(to, 0);
}
void ClickDragButton::MoveAll(float to, float duration) {
  travelled = to;
  const Vector3 offset = isVertical ? Vector3(0, to, 0) : Vector3(to, 0, 0);
  for (GameObject* object : attachments) {
    auto* tween = PartOf<TweenPosition>(object);
    tween->relative = true;
    tween->SetStartToCurrent();
    tween->to = offset;
    tween->duration = duration;
    tween->PlayForward();
    tween->ResetToBeginning();
    if (duration <= 0) tween->Sample(1, true);
  }
}
