#pragma once
#include "engine/input/KeyCode.h"
#include "engine/object/Event.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

// A row of the settings: an action and its key. Once its button was pressed, the next key that the player lets go
// becomes the key. The screen saves it.
class OptionSelectorKeybinding final : public TemplateParts {
 public:
  Event<void(OptionSelectorKeybinding*)> onSelected;  // begins to listen, so others must stop
  Event<void(KeyCode)> clearDuplicates;               // is about to take this key

  bool takesEscape = false;  // otherwise it leaves the key as it was

  void Init(const std::string& optionName, KeyCode key);
  KeyCode Value() const { return value; }
  const std::string& Name() const { return optionLabel->Text(); }
  void TryBindKey(KeyCode key);
  void ClearValue() { TryBindKey(KeyCode::None); }

  void ActivateKeyListener();  // from now on keys do nothing else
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
  KeyCode pressedBefore = KeyCode::None;  // by the key that has pressed the button
  Ref<Run> listening;
};
