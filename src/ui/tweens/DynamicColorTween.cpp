/*
 * Fades to a new colour with a TweenColor that is found on the object, or added on first use.
 * Assign sets both ends of the tween to the current colour, so a fade begins with what is shown.
 */
#include "ui/tweens/DynamicColorTween.h"

#include "engine/ui/motion/Tweens.h"

TweenColor* DynamicColorTween::Assign() {
  auto* tween = gameObject->Find<TweenColor>();
  if (!tween) {
    tween = gameObject->Add<TweenColor>();
    tween->duration = 0.2F;
    tween->SetEnabled(false);
  }
  tween->SetStartToCurrent();
  tween->SetEndToCurrent();
  return tween;
}
void DynamicColorTween::SetTweenGroup(int group) { Assign()->group = group; }
void DynamicColorTween::ChangeColor(const Color& newColor) {
  TweenColor* tween = Assign();
  tween->to = newColor;
  tween->PlayForward();
}
void DynamicColorTween::ChangeColorAndReset(const Color& newColor) {
  ChangeColor(newColor);
  gameObject->Find<TweenColor>()->ResetToBeginning();
}
