#pragma once
#include <memory>

#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/purchase/PurchasePage.h"

class PurchaseFlowBasePanel;
class PurchaseFlowPagesPanel;
struct GetInventoryResponse;
struct ItemWrapper;

// Sells `ZazUrazLogic::purchaseItem` on the page `PurchaseFlowLogic::selectedPage`, then opens packs and equips clubs
// or balls. The outcome is in the flow's `result`.
class ClassicStorePage final : public PurchasePage {
 public:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  bool Open(PurchaseFlowCommand* ofFlow, PurchaseFlowPanel* frame) override;
  Ref<ClickListener> CreateClickListener() const override;
  RoutineOf<bool> Buy() override;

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
  Ref<PurchaseFlowPagesPanel> pages;
  FlowPage page = FlowPage::None;
  Weak<PurchaseFlowBasePanel> activePanel;    // panel of `page`
  std::shared_ptr<const ItemWrapper> wanted;  // the offered item
  bool paysCoins = false;                     // otherwise credits
};
