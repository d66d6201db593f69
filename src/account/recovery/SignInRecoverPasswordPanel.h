#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks for the e-mail address of a player who has forgotten the password, and for the name if there are several.
class SignInRecoverPasswordPanel final : public BasePanel {
 public:
  const std::string& Email() const { return emailInput->Value(); }
  const std::string& Username() const { return usernameInput->Value(); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cancelButton, recoverButton); }

 private:
  void Created() override;
  void OnSubmit(TextInput* input);

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> recoverButton{this, "recoverButton"};
  Part<TextInput> emailInput{this, "emailInput"};
  Part<TextInput> usernameInput{this, "usernameInput"};
};

Ref<SignInRecoverPasswordPanel> CreateSignInRecoverPasswordPanel();
