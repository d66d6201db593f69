#pragma once
#include <memory>

#include "engine/object/Component.h"
#include "shop/catalogue/PurchaseFlowLogic.h"

class BoughtPacks;
class PurchaseFlowBasePanel;
class PurchaseFlowCommand;
class PurchaseFlowPanel;
struct GetInventoryResponse;
struct ItemWrapper;

// Sells the item of a page of the purchase flow, and sees to what follows: packs are opened, clubs and balls get into
// the bag. The flow tells how it went.
class PagePurchase final : public Component {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  void Init(PurchaseFlowCommand* ofFlow, PurchaseFlowPanel* panel, BoughtPacks* bought);
  void Show(FlowPage shown, const std::shared_ptr<const ItemWrapper>& offered);
  RoutineOf<bool> Buy();  // false: the page stays, since nothing could be ordered

  bool paysCoins = false;  // otherwise credits

 private:
  RoutineOf<bool> CheckBalance(std::int64_t price);
  Routine Refuse(std::string textKey);
  Routine PurchaseItem();
  Routine FinishPurchase();
  Routine PurchaseRental();
  Routine PurchaseGift();

  Routine EquipItem();
  Routine AutoEquipPurchasedItem(std::shared_ptr<const GetInventoryResponse> inventory);
  Routine LaunchEquipmentPanel();

  Weak<PurchaseFlowCommand> flow;
  Weak<PurchaseFlowPanel> purchaseFlowPanel;
  Weak<BoughtPacks> packs;
  FlowPage page = FlowPage::None;
  Weak<PurchaseFlowBasePanel> activePanel;    // of that page
  std::shared_ptr<const ItemWrapper> wanted;  // what it offers
};
