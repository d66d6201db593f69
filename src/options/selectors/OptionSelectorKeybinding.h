#pragma once
#include "engine/input/KeyCode.h"
#include "engine/object/Event.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

// A settings row with an action and its key. After a click on its button, it takes the next key that the player
// releases. The screen saves the key.
class OptionSelectorKeybinding final : public TemplateParts {
 public:
  Event<void(OptionSelectorKeybinding*)> onSelected;  // starts to listen, so others must stop
  Event<void(KeyCode)> clearDuplicates;               // raised before it takes this key

  bool takesEscape = false;  // false: Escape keeps the old key

  void Init(const std::string& optionName, KeyCode key);
  KeyCode Value() const { return value; }
  const std::string& Name() const { return optionLabel->Text(); }
  void TryBindKey(KeyCode key);
  void ClearValue() { TryBindKey(KeyCode::None); }

  void ActivateKeyListener();  // until it ends, keys have no other effect
  void DeactivateKeyListener();

 private:
  void Created() override;
  void Update() override;
  void Disabled() override { DeactivateKeyListener(); }
  void OnRebind(GameObject* button);
  void Show(KeyCode key);

  Part<Label> optionLabel{this, "optionLabel"};
  Part<Label> keyLabel{this, "keyLabel"};
  Part<Button> rebindButton{this, "rebindButton"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int selectedTweenGroup = 2;

  KeyCode value = KeyCode::None;
  KeyCode pressedBefore = KeyCode::None;  // the key that pressed the button
  Ref<Run> listening;
};
