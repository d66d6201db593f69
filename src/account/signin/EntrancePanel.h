/*
 * Offers two buttons behind one click listener; the panel decides nothing itself, and its user
 * tells the buttons apart by the click.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks whether the player is new.
class EntrancePanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(newPlayerButton, signInButton); }

 private:
  Part<Button> newPlayerButton{this, "newPlayerButton"};
  Part<Button> signInButton{this, "signInButton"};
};

Ref<EntrancePanel> CreateEntrancePanel();
