#pragma once
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"

struct SwingMeterParameters;

// An offer on the purchase panel. It is seen while it stands, unless the player swings or its creator hides it. It sits
// on the object of the command that makes the offer.
class InGameOffer final : public Component {
 public:
  explicit InGameOffer(PurchaseBallPanel* panel) : panel(panel) {}

  void Open(PurchaseBallPanel::SubPanelScreen screen, std::string title, std::string body);
  RoutineOf<bool> AskToBuy();
  RoutineOf<PurchaseFlowCommand::Result> Buy(FeaturePurchase purchase);
  void Close();
  void SetVisible(bool isVisible);

 private:
  void Created() override;
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  void UpdateVisibility();

  Weak<PurchaseBallPanel> panel;
  PurchaseBallPanel::SubPanelScreen screen{};
  std::string title, body;
  bool swingMeterActive = false, panelVisibleInternal = false, panelVisibleExternal = true;
};
