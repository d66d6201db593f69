#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

// A field for a code, which can be confirmed as soon as it isn't empty.
class EnterCodePanel final : public BasePanel {
 public:
  Part<Button> confirmButton{this, "confirmButton"};
  Part<Button> backButton{this, "backButton", Optional};
  Part<Button> privacyButton{this, "privacyButton", Optional};

  void Init();
  Ref<ClickListener> CreateClickListener();  // Return in the field arrives as a click on the confirm button
  const std::string& Code() const { return codeInput->Value(); }
  void ReleaseKeyboard() { codeInput->Deselect(); }

 private:
  void Validate();
  void OnSubmit(TextInput* input);

  Part<TextInput> codeInput{this, "codeInput"};
  Part<PlayTween> playTween{this, "playTween"};

  Weak<ClickListener> listener;
};

Ref<EnterCodePanel> CreateEnterCodePanel();
