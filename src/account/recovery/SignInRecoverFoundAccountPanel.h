#pragma once
#include "account/signin/AccountCredentialsPanel.h"
#include "engine/ui/controls/Button.h"
#include "ui/ClickListener.h"

// The account that was found, and what it needs to be played again.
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
