#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks whether to sign off, and whether this device still gets the player's messages.
class LogoutConfirmPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cancelButton, confirmButton); }
  bool IsConfirmButton(const GameObject* clicked) const { return clicked == confirmButton->gameObject; }
  bool KeepsMessages() const { return checkBox->Value(); }

 private:
  void Created() override;

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> confirmButton{this, "confirmButton"};
  Part<GameObject> messagesRow{this, "messagesRow"};  // only handsets get messages
  Part<Toggle> checkBox{this, "checkBox"};
};

Ref<LogoutConfirmPanel> CreateLogoutConfirmPanel();
