/*
 * Holds the fields, alerts and buttons of the sign-in screen and leaves the login to the user of
 * the panel, which reads GolferName() and Password() after a press. Errors come back through
 * ShowAlert(). The panel clears them itself when either field changes.
 */
#pragma once
#include "account/LoginLogic.h"
#include "account/signin/SignInScreen.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/ClickListener.h"

// Asks for name and password.
class SignInPanel final : public SignInScreen {
 public:
  // Refers to the input's own value, so copy it if it has to outlast further typing.
  const std::string& GolferName() const { return golferName->Value(); }
  const std::string& Password() const { return password->Value(); }
  Ref<ClickListener> CreateClickListener() const;

  // Replaces the previous alert; an error without text clears it.
  void ShowAlert(const LoginError& error);
  void ClearAlerts();

 private:
  void Created() override;
  void OnNameInput(TextInput* input);
  void OnNameSubmit(TextInput* input);
  void OnPasswordSubmit(TextInput* input);

  Part<TextInput> golferName{this, "golferName"};
  Part<TextInput> password{this, "password"};
  Part<GameObject> alertInfo{this, "alertInfo"};
  Part<Label> alertMessage{this, "alertMessage"};
  Part<Label> legalMessage{this, "legalMessage"};
  Part<Button> loginButton{this, "loginButton"};
  Part<Button> recoverPasswordButton{this, "recoverPasswordButton"};
  Part<Button> recoverAccountButton{this, "recoverAccountButton"};
  Part<Button> privacyButton{this, "privacyButton", Optional};  // may be on the navigation bar instead
  Part<Button> tosButton{this, "tosButton", Optional};
  Part<Button> helpButton{this, "helpButton"};
  Part<Button> facebookButton{this, "facebookButton"};
  Part<Button> appleSignInButton{this, "appleSignInButton"};
};

Ref<SignInPanel> CreateSignInPanel();
