#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"

class ClickListener;
class ZazUrazDetailPanel;
class ZazUrazDetailViewPanel;
struct ItemList;

// Shows the selected item beside its department's list, and runs the purchase flow to buy, rent or gift the item. Ends
// only if a load fails.
class ZazUrazBuyCommand final : public TypedBaseCommand<ZazUrazBuyCommand> {
 public:
  Event<void(bool isEquipping)> OnEquippingItem;
  Event<void(bool isShown)> OnSavePromptScreen;

  bool IsPurchaseFlowOpen() const { return bool(purchaseFlowCommand); }
  void ResetList();

 private:
  using FlowPage = PurchaseFlowLogic::FlowPage;

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override { LockWhile(isLocked, lockBelow, {purchaseFlowCommand}); }

  // Showing an item
  RoutineOf<bool> LoadList();
  void CreatePanel();
  void ShowSelectedItem() { StartRoutine(InitDetailView()); }
  Routine InitDetailView();
  void SwitchTo(ZazUrazDetailViewPanel* view);
  RoutineOf<bool> LoadItemDetails(std::shared_ptr<const Item> item);
  Routine LoadReviews(Guid itemId);

  // Buttons
  Routine FollowClick(Ref<GameObject> clicked);
  Routine Purchase();
  Routine PurchaseLimitedItem();
  Routine Rent(FlowPage page);
  RoutineOf<PurchaseFlowCommand::InGameShortCut> RunPurchaseFlow(FlowPage page);
  Routine ShowEquipment();
  void RefreshPanel();

  std::shared_ptr<ItemList> setItemList;  // restored on resume, because other screens may replace the list
  std::shared_ptr<Item> selectedDetailsItem;
  Ref<ZazUrazDetailPanel> zazUrazDetailPanel;
  Weak<ZazUrazDetailViewPanel> detailsPanel;
  Ref<ClickListener> clicks;  // for the visible view
  Ref<BaseCommand> purchaseFlowCommand;
  Ref<::Run> lockBelow;
};
