/*
 * Declares a panel of three buttons without logic of its own. PlayerConsentCommand tells the
 * clicks apart by name, so renaming a button here means changing the strings there.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The second consent screen: here the player can refuse, too.
class ConsentOtherOptionsPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(acceptButton, declineButton, learnButton); }

 private:
  Part<Button> acceptButton{this, "acceptButton"};
  Part<Button> declineButton{this, "declineButton"};
  Part<Button> learnButton{this, "learnButton"};
};

Ref<ConsentOtherOptionsPanel> CreatePlayerConsentOtherOptionsPanel();
