/*
 * Turns the state of a toggle into tweens, visible objects and a badge. Changes of the toggle
 * arrive in SetValue(), which alters only the look, whereas Set() goes through the toggle itself.
 * Being locked is a second state with its own objects and tween groups. The tweens of both states
 * start in PlayGroup(), which also blocks the listed colliders meanwhile.
 */
#include "ui/widgets/DynamicToggle.h"

#include "engine/object/Waits.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/tweens/PlayTweenHelper.h"

void DynamicToggle::Created() {
  toggle = gameObject->Find<Toggle>();
  // With a badge count there is more than one label, and the search could find the wrong one.
  if (!toggleLabel && !blipCount) toggleLabel = Ref<Label>(gameObject->FindInChildren<Label>());
  if (!toggle) return;
  toggle->onChange.Add(this, &DynamicToggle::OnChange);
  SetValue(toggle->Value());
}
void DynamicToggle::OnChange(Toggle* changed) { SetValue(changed->Value()); }

void DynamicToggle::SetLabel(const std::string& text) {
  if (toggleLabel) toggleLabel->SetText(text);
}
void DynamicToggle::SetBlipCount(int amount) {
  // Without a badge the amount isn't stored either, so CurrentBlipCount() doesn't change.
  if (!blipSection) return;
  currentBlipCount = amount;
  if (blipCount) blipCount->SetText(std::to_string(amount));
  blipSection->SetActive(amount > 0 && !blipHidden);
}
void DynamicToggle::ShowBlip() {
  // Shows the badge even if the count is 0; the next SetBlipCount() decides again.
  if (blipSection) blipSection->SetActive(true);
  blipHidden = false;
}
void DynamicToggle::HideBlip() {
  if (blipSection) blipSection->SetActive(false);
  blipHidden = true;
}

void DynamicToggle::AllowClick() { SetClickable(true); }
void DynamicToggle::DisallowClick() { SetClickable(false); }
// The toggle that is on stays enabled, to show the current choice; the others look disabled.
void DynamicToggle::SetClickable(bool isClickable) {
  if (auto* collider = gameObject->Find<Collider>()) collider->SetEnabled(isClickable);
  if (toggle) toggle->SetEnabled(isClickable || toggle->Value());
  // "Active state" means locked here: by default, group 2 plays when clicks are disallowed and
  // group -2 when they are allowed.
  PlayGroup(activeStateObjects, isClickable ? activeStateOffTweenGroup : activeStateOnTweenGroup);
}
void DynamicToggle::Enable() {
  AllowClick();
  EnableMiscObjects(true);
}
void DynamicToggle::Disable() {
  DisallowClick();
  SetValue(false);
}
void DynamicToggle::DisabelInActiveState() {
  DisallowClick();
  // The toggle's own value stays off. If it is on, it already has the right look.
  if (toggle && !toggle->Value()) SetValue(true);
}

void DynamicToggle::Set() {
  if (toggle) toggle->Set(true);
}
void DynamicToggle::SetValue(bool enable) {
  EnableMiscObjects(enable);
  PlayGroup(toggleObjects, enable ? toggleOnTweenGroup : toggleOffTweenGroup);
}
void DynamicToggle::SetAsStartActive() {
  if (toggle) toggle->startsOn = true;
}
void DynamicToggle::EnableMiscObjects(bool enable) {
  for (GameObject* object : enableMiscObjects) {
    if (object) object->SetActive(enable);
  }
}

void DynamicToggle::PlayGroup(const std::vector<Ref<GameObject>>& objects, int tweenGroup) {
  for (Collider* collider : enableColliders) collider->SetEnabled(false);
  // The longest duration decides when the colliders may react again.
  const float longest = PlayTweenHelper::PlayGroupOn(objects, tweenGroup);
  if (!enableColliders.empty() && gameObject->IsActiveInTree()) StartRoutine(EnableCollidersAfter(longest));
}
Routine DynamicToggle::EnableCollidersAfter(double seconds) {
  co_await Seconds(seconds);
  for (Collider* collider : enableColliders) collider->SetEnabled(true);
}

void DynamicToggle::ChangeHighlightColor(const Color& color) {
  ChangeHighlightBarColor(color);
  ChangeIconColor(color);
}
void DynamicToggle::ChangeHighlightBarColor(const Color& color) {
  if (highlightBar) highlightBar->SetColor(color.WithAlpha(highlightBar->Alpha()));
}
void DynamicToggle::ChangeIconColor(const Color& color) {
  if (!icon || !toggle) return;
  const Color shown = color.WithAlpha(icon->Alpha());
  icon->SetColor(shown);
  for (const auto& component : icon->gameObject->Components()) {
    auto* tween = dynamic_cast<TweenColor*>(static_cast<Component*>(component));
    // The colour is that of the switched-off icon: the tween for on starts with it, and the others
    // end with it. Otherwise the next tween would bring back the old colour.
    if (tween) (tween->group == toggleOnTweenGroup ? tween->from : tween->to) = shown;
  }
}
