#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The account is about to be deleted: does the player want it back?
class ReactivateAccountPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, reopenButton, continueButton); }

 private:
  Part<Button> closeButton{this, "closeButton", Optional};
  Part<Button> reopenButton{this, "reopenButton"};
  Part<Button> continueButton{this, "continueButton"};
};

Ref<ReactivateAccountPanel> CreateReactivateAccountPanel();
