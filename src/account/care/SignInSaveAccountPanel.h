/*
 * Declares the panel that offers to save a guest's account, building on the credential fields it
 * inherits. It saves nothing itself: its user calls Init, then waits on the listener and acts on
 * the clicked button.
 */
#pragma once
#include "account/signin/AccountCredentialsPanel.h"
#include "engine/ui/controls/Button.h"
#include "ui/ClickListener.h"

// Lets a guest add an e-mail address and a password to the account.
class SignInSaveAccountPanel final : public AccountCredentialsPanel {
 public:
  // Call this before showing the panel, since the title and the logout controls depend on it.
  void Init(bool loggingOff);
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;
  static void Clear(TextInput* input) { input->SetValue(""); }

  Part<Button> logoutButton{this, "logoutButton"};
  Part<Button> saveButton{this, "saveButton"};
  Part<Button> saveFacebookButton{this, "saveFacebookButton"};
  Part<Button> saveAppleButton{this, "saveAppleButton"};
  Part<Button> whySaveButton{this, "whySaveButton"};
  Part<Button> helpButton{this, "helpButton"};
  Part<Label> warningLabel{this, "warningLabel"};
  Part<Label> messageLabel{this, "messageLabel"};
};

Ref<SignInSaveAccountPanel> CreateSignInSaveAccountPanel();
