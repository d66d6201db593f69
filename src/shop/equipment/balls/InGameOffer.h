#pragma once
#include <functional>

#include "shop/catalogue/purchase/FeaturePurchase.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"

struct SwingMeterParameters;

// An offer on the purchase panel. It is seen while it stands, unless the player swings or its creator hides it. It sits
// on the object of the command that makes the offer.
class InGameOffer final : public Component {
 public:
  explicit InGameOffer(PurchaseBallPanel* panel) : panel(panel) {}

  void Open(PurchaseBallPanel::SubPanelScreen screen, std::string title, std::string body);
  RoutineOf<bool> Sell(std::function<FeaturePurchase()> order);  // answers whether the player has bought it
  bool HasOrder() const { return hasOrder; }                     // the player has pressed "Buy", and has enough credits
  void Close();
  void SetVisible(bool isVisible);

 private:
  void Created() override;
  RoutineOf<bool> AskToBuy();
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  void UpdateVisibility();

  Weak<PurchaseBallPanel> panel;
  PurchaseBallPanel::SubPanelScreen screen{};
  std::string title, body;
  bool swingMeterActive = false, panelVisibleInternal = false, panelVisibleExternal = true;
  bool hasOrder = false;
};
