#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A form with a password that can be made visible, and links to the terms and the privacy policy.
class PasswordFormPanel : public BasePanel {
 public:
  void TogglePasswordVisibility();

  Part<TextInput> passwordInput{this, "passwordInput"};
  Part<Button> showHidePasswordButton{this, "showHidePasswordButton"};
  Part<Button> termsButton{this, "termsButton"};
  Part<Button> privacyButton{this, "privacyButton"};

 private:
  Part<GameObject> showMark{this, "showMark"};
  Part<GameObject> hideMark{this, "hideMark"};
};
