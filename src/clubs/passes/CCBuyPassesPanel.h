#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Asks how many passes each member gets, and shows the total cost.
class CCBuyPassesPanel final : public BasePanel {
 public:
  Part<Button> purchaseButton{this, "purchaseButton"};

  void Init(int members);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(purchaseButton, closeButton); }
  int SelectedPasses() const;  // for each member
  int TotalCost() const;

 private:
  void ShowCost() { totalCostLabel->SetText(ToText(TotalCost(), "N0")); }

  Part<Label> activePlayersLabel{this, "activePlayersLabel"};
  PartList<Toggle> amountToggles{this, "amountToggles"};  // from the fewest to the most
  Part<Label> totalCostLabel{this, "totalCostLabel"};
  Part<Button> closeButton{this, "closeButton"};
  int activeMembers = 0;
};

Ref<CCBuyPassesPanel> CreateCCBuyPassesPanel();
