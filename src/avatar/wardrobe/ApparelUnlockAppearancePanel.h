/*
 * Shows the credit price of the Appearance set and exposes its two buttons, so that the command
 * that owns the panel can tell which one was clicked.
 */
#pragma once
#include "engine/data/Conversion.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Offers the Appearance set, which only changes the player's look.
class ApparelUnlockAppearancePanel final : public BasePanel {
 public:
  Part<Button> notNowButton{this, "notNowButton"}, unlockButton{this, "unlockButton"};

  // Puts the price on the label only; the caller keeps the number for its balance check and
  // payment.
  void Init(std::int32_t price) { unlockPrice->SetText(ToText(price, "N0")); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(notNowButton, unlockButton); }

 private:
  Part<Label> unlockPrice{this, "unlockPrice"};
};

Ref<ApparelUnlockAppearancePanel> CreateApparelUnlockAppearancePanel();
