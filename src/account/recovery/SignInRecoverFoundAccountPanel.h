#pragma once
#include "account/signin/AccountCredentialsPanel.h"
#include "engine/ui/controls/Button.h"
#include "ui/ClickListener.h"

// Shows the account that was found, and asks for an e-mail address and a new password.
class SignInRecoverFoundAccountPanel final : public AccountCredentialsPanel {
 public:
  void Init(const PlayerInfoData* info, const std::string& userName);
  Ref<ClickListener> CreateClickListener() const {
    return ListenTo(recoverAccountButton, facebookRecoverButton, newAccountButton);
  }

 private:
  Part<Button> recoverAccountButton{this, "recoverAccountButton"};
  Part<Button> facebookRecoverButton{this, "facebookRecoverButton"};
  Part<Button> newAccountButton{this, "newAccountButton"};
  Part<Label> playerName{this, "foundName"};
};

Ref<SignInRecoverFoundAccountPanel> CreateSignInRecoverFoundAccountPanel();
