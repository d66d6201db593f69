/*
 * Form for signing in by name and password, driven by a command that awaits its click listener,
 * reads the inputs and shows errors through the alert methods.
 */
#pragma once
#include "account/desktop/PasswordFormPanel.h"
#include "engine/ui/Label.h"

class SignInDesktopPanel final : public PasswordFormPanel {
 public:
  Ref<ClickListener> CreateClicklistener();
  void ShowAlert(const std::string& text);
  void ClearAlerts();
  void ShowMissingField();

  Part<TextInput> golferNameInput{this, "golferNameInput"};

 private:
  void Created() override;
  void CheckAllFieldsEntered(TextInput*);
  void DispatchSignIn(TextInput*);

  Part<Button> signInButton{this, "signInButton"};
  Part<Button> fakeSignInButton{this, "fakeSignInButton"};  // shown until all fields are filled in
  Part<Button> signUp{this, "signUp"};
  Part<Button> forgotPassword{this, "forgotPassword"};
  Part<Button> facebookButton{this, "facebookButton"};
  Part<Button> googleButton{this, "googleButton"};
  Part<GameObject> errorSection{this, "errorSection"};
  Part<Label> errorMessage{this, "errorMessage"};
  // The last listener handed out, kept so that DispatchSignIn can feed a click into it; null
  // before CreateClicklistener.
  Ref<ClickListener> clicks;
};

Ref<SignInDesktopPanel> CreateSignInDesktopPanel();
