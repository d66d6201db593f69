/*
 * Lets one settings row wait for a key and then show it as its value. A click first tells the
 * screen, then starts a hold that keeps other input off. While the hold lasts, `Update` looks for
 * a released key and passes it to `TryBindKey`, which ends the hold before it changes the value.
 */
#include "options/selectors/OptionSelectorKeybinding.h"

#include "core/commands/HoldWhile.h"
#include "core/events/KeysOff.h"
#include "core/settings/KeyBindingManager.h"
#include "engine/input/Input.h"
#include "engine/ui/touch/UiFocus.h"
#include "ui/tweens/PlayTweenHelper.h"

void OptionSelectorKeybinding::Created() {
  rebindButton->onClick.Add(this, &OptionSelectorKeybinding::OnRebind);
  UiFocus::OnKey().Add(this, [this](KeyCode) { return bool(listening); });
}
void OptionSelectorKeybinding::Init(const std::string& optionName, KeyCode key) {
  optionLabel->SetText(optionName);
  Show(key);
}
void OptionSelectorKeybinding::Show(KeyCode key) {
  // The value changes only here, together with its label. No event is raised.
  value = key;
  keyLabel->SetText(KeyBindingManager::GetPrintableString(key));
}

void OptionSelectorKeybinding::OnRebind(GameObject* /*button*/) {
  onSelected.Raise(this);
  ActivateKeyListener();
}
void OptionSelectorKeybinding::ActivateKeyListener() {
  const auto& keys = KeyBindingManager::AllKeys();
  const auto down = std::ranges::find_if(keys, Input::IsDown);
  // If Enter pressed the button, its release still comes after this and must not be bound.
  pressedBefore = down == keys.end() ? KeyCode::None : *down;
  BeginHold(this, listening, KeysOff());
  PlayTweenHelper::PlayTweenGroup(playTween, selectedTweenGroup, false);
}
void OptionSelectorKeybinding::DeactivateKeyListener() {
  if (!listening) return;
  EndHold(listening);
  PlayTweenHelper::PlayTweenGroup(playTween, selectedTweenGroup, PlayTween::Direction::Reverse, false);
}

// Takes the key out of the input, so that Escape doesn't also close the screen.
void OptionSelectorKeybinding::Update() {
  if (!listening) return;
  const auto& keys = KeyBindingManager::AllKeys();
  const auto released = std::find_if(keys.begin(), keys.end(), Input::Take);
  // The first released key uses up `pressedBefore`, whichever key it is. After a start with Enter,
  // the first release of Enter is ignored and the second one is bound.
  if (released == keys.end() || *released == std::exchange(pressedBefore, KeyCode::None)) return;
  if (*released == KeyCode::Escape && !takesEscape) return DeactivateKeyListener();
  TryBindKey(*released);
}
void OptionSelectorKeybinding::TryBindKey(KeyCode key) {
  DeactivateKeyListener();
  // Raised before `Show`, so this row ends up with the key even if a handler clears it too.
  // Clearing passes `None`, which raises nothing and so can't start another round.
  if (key != KeyCode::None) clearDuplicates.Raise(key);
  Show(key);
}
