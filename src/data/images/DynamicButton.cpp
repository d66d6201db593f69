/*
 * Fills the optional parts of a button and tolerates those that are missing. Created looks up the
 * button and resets the badge before the setters are used, and Destroyed ends the image requests
 * and holds that SetImageTexture made in the button's name.
 */
#include "data/images/DynamicButton.h"

#include "core/logging/DebugUtils.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/Collider.h"
#include "ui/tweens/PlayTweenHelper.h"

void DynamicButton::Created() {
  button = gameObject->Find<Button>();
  // With a badge number present, the search could return that label instead of the caption.
  if (!buttonLabel && !blipCount) {
    buttonLabel = Ref<Label>(gameObject->FindInChildren<Label>(GameObject::Search::All));
  }
  // SetBlipCount returns early without a number label, so a badge without one is hidden here.
  if (blipSection && !blipHidden) blipSection->SetActive(false);
  SetBlipCount(0);
}
void DynamicButton::Destroyed() { ImageLoader::Remove(this); }

void DynamicButton::SetLabel(const std::string& text) {
  if (buttonLabel) buttonLabel->SetText(text);
  if (buttonSubLabel) buttonSubLabel->gameObject->SetActive(false);
}
void DynamicButton::SetSubLabel(const std::string& text) {
  if (!buttonSubLabel) return;
  buttonSubLabel->SetText(text);
  buttonSubLabel->gameObject->SetActive(true);
}
// The order matters, because SetLabel hides the second line and SetSubLabel shows it again.
void DynamicButton::SetLabelAndSubLabel(const std::string& label, const std::string& subLabel) {
  SetLabel(label);
  SetSubLabel(subLabel);
}
void DynamicButton::SetBlipCount(int amount) {
  // Without both badge parts, CurrentBlipCount keeps its old value too.
  if (!blipSection || !blipCount) return;
  currentBlipCount = amount;
  blipCount->SetText(std::to_string(amount));
  blipSection->SetActive(amount > 0 && !blipHidden);
}
void DynamicButton::SetImageTexture(const std::string& url) { ImageLoader::Load(this, url, imageTexture); }

void DynamicButton::LockButton(bool shouldLock) {
  if (button) button->SetEnabled(!shouldLock);
  if (auto* collider = gameObject->Find<Collider>()) collider->SetEnabled(!shouldLock);
}
void DynamicButton::SetActivated() { PlayTweenHelper::PlayGroupOn(toggleObjects, toggleOnTweenGroup); }
void DynamicButton::SetDeactivated() { PlayTweenHelper::PlayGroupOn(toggleObjects, toggleOffTweenGroup); }

Toggle* DynamicButton::GetToggle() const {
  auto* toggle = gameObject->Find<Toggle>();
  if (!toggle) DebugUtils::LogError("The button " + gameObject->name + " has no toggle attached");
  return toggle;
}
