#pragma once
#include "account/signin/AccountCardEntry.h"
#include "account/signin/SignInScreen.h"
#include "engine/ui/controls/TextInput.h"

// Asks for the e-mail address and the password that an account gets, beside the card of its player.
class AccountCredentialsPanel : public SignInScreen {
 public:
  const std::string& Email() const { return emailInput->Value(); }
  const std::string& Password() const { return passwordInput->Value(); }
  void ShowEmailError(const std::string& text);
  void ShowPasswordError(const std::string& text);
  void ClearErrors();

 protected:
  void Created() override;

  Part<AccountCardEntry> accountCard{this, "accountCard"};
  Part<TextInput> emailInput{this, "emailInput"};
  Part<TextInput> passwordInput{this, "passwordInput"};

 private:
  Part<GameObject> emailErrorSection{this, "emailErrorSection"};
  Part<GameObject> passwordErrorSection{this, "passwordErrorSection"};
  Part<Label> emailError{this, "emailError"};
  Part<Label> passwordError{this, "passwordError"};
};
