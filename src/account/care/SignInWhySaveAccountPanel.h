#pragma once
#include "account/signin/SignInScreen.h"
#include "engine/ui/controls/Button.h"
#include "ui/ClickListener.h"

// Explains what saving an account is good for.
class SignInWhySaveAccountPanel final : public SignInScreen {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(noClick); }

 private:
  Part<Button> noClick{this, "noClick"};
};

Ref<SignInWhySaveAccountPanel> CreateSignInWhySaveAccountPanel();
