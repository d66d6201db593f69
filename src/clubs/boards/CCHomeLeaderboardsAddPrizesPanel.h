/*
 * Declares the dialog for choosing a prize amount. Its owner calls Init, waits for a click from
 * the listener and then reads PrizeAmount.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks how many credits the player adds.
class CCHomeLeaderboardsAddPrizesPanel final : public BasePanel {
 public:
  // Public, so that the owner can compare it with the clicked object.
  Part<Button> purchaseButton{this, "purchaseButton"};

  void Init();
  Ref<ClickListener> CreateClickListener() const { return ListenTo(cancelButton, purchaseButton); }
  int PrizeAmount() const;

 private:
  void ShowTotal();

  PartList<Toggle> prizeToggles{this, "prizeToggles"};  // from the smallest to the greatest
  Part<Label> totalLabel{this, "totalLabel"};
  Part<Button> cancelButton{this, "cancelButton"};
};

Ref<CCHomeLeaderboardsAddPrizesPanel> CreateCCHomeLeaderboardsAddPrizesPanel();
