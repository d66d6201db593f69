/*
 * Declares the form for requesting a password message. ForgotPasswordDesktopCommand reads the two
 * public fields after a click on the send button, and calls SetRequested once the message is sent.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ForgotPasswordDesktopPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClicklistener() const { return ListenTo(sendEmailButton, signIn); }
  void SetRequested() const;  // the message is on its way

  Part<TextInput> emailInput{this, "emailInput"};
  Part<TextInput> userNameInput{this, "userNameInput"};

 private:
  void Created() override;
  // Reads both fields and ignores its argument, which is why Created may pass nullptr.
  void OnInputChange(TextInput*);

  Part<Button> sendEmailButton{this, "sendEmailButton"};
  Part<GameObject> emailSentSection{this, "emailSentSection"};
  Part<Button> signIn{this, "signIn"};
};

Ref<ForgotPasswordDesktopPanel> CreateForgotPasswordDesktopPanel();
