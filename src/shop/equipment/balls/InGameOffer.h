#pragma once
#include <functional>

#include "shop/catalogue/purchase/FeaturePurchase.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"

struct SwingMeterParameters;

// An offer on the purchase panel, hidden while the player swings or after `SetVisible(false)`. Add the component to the
// object of the command that makes the offer.
class InGameOffer final : public Component {
 public:
  explicit InGameOffer(PurchaseBallPanel* panel) : panel(panel) {}

  void Open(PurchaseBallPanel::SubPanelScreen screen, std::string title, std::string body);
  RoutineOf<bool> Sell(std::function<FeaturePurchase()> order);  // true if the player has bought it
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
