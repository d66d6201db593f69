/*
 * Runs the screen of a selected catalogue item as one long routine: it loads the department's list
 * if needed, builds the panel, then waits for button clicks and follows them one at a time.
 * Whatever changes the item (list, filter, swap, resume) goes through `InitDetailView`, which
 * shows the list's data at once and requests the details that enable the buttons. The selection
 * itself lives in `ZazUrazLogic`, shared with other screens, so the command keeps its own copy of
 * list and item to put back on resume.
 */
#include "shop/catalogue/classic/detail/ZazUrazBuyCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemReviewsRequest.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "shop/catalogue/GetItemGroupItemByUserLevelCommand.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/classic/ClassicStore.h"
#include "shop/catalogue/classic/checkout/ClassicStorePage.h"
#include "shop/catalogue/classic/checkout/PurchaseLimitedItemCommand.h"
#include "shop/catalogue/classic/detail/ZazUrazDetailPanel.h"
#include "shop/equipment/inventory/LoadInventoryCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

Routine ZazUrazBuyCommand::RunInternal() {
  SaveAccountPromptCommand::OnSaveAccountDisplay->Add(this,
                                                      [this](bool isShown) { OnSavePromptScreen.Raise(isShown); });
  // A list that is already loaded is reused only if it belongs to the current shelf's department.
  if (!*ZazUrazLogic::itemsList || ZazUrazLogic::currentShelf->department != *ZazUrazLogic::loadedDepartment) {
    if (!co_await LoadList()) co_return;
  }
  setItemList = *ZazUrazLogic::itemsList;
  if (!*ZazUrazLogic::selectedItem) co_return;
  // Without a previous item, `RefreshLabels` keeps the swap button hidden.
  ZazUrazLogic::previousItem->reset();
  // Must exist before the panel does, because the handlers attached in `CreatePanel` lead to
  // `SwitchTo`, which uses it.
  clicks = New<ClickListener>();
  CreatePanel();
  co_await NextFrame();

  ShowSelectedItem();
  for (;;) {
    co_await clicks;
    // Waits until the whole purchase flow has ended, so two flows can't be started side by side
    // from here.
    co_await FollowClick(clicks->Pop());
    clicks->PopAll();  // a second press must not open a second page
  }
}

// Loading a list selects its first item, so the player's selection is restored afterwards.
RoutineOf<bool> ZazUrazBuyCommand::LoadList() {
  const auto chosen = *ZazUrazLogic::selectedItem;
  if (!co_await ClassicStore::LoadList(Ref<BaseCommand>(this))) co_return false;
  if (chosen) {
    // Limited apparel is looked up by path name, other items by id. If the new list lacks the
    // item, the old object stays selected instead of the list's first item.
    const auto listed =
        chosen->isLimitedApparelItem ? ZazUrazLogic::GetItem(chosen->pathName) : ZazUrazLogic::GetItem(chosen->id);
    ZazUrazLogic::SetSelectedItem(listed ? listed : chosen);
  }
  co_return true;
}

void ZazUrazBuyCommand::CreatePanel() {
  ZazUrazLogic::OnListSort->Add(this, &ZazUrazBuyCommand::ResetList);
  zazUrazDetailPanel = Own(CreateZazUrazDetailPanel());
  zazUrazDetailPanel->Hide(true);  // until the first item is there
  zazUrazDetailPanel->list->OnItemSelection.Add(this, &ZazUrazBuyCommand::ShowSelectedItem);
  zazUrazDetailPanel->list->OnFilterChange.Add(this, &ZazUrazBuyCommand::ShowSelectedItem);
  // Comes after the handlers are attached, so that no event raised during `Init` is missed.
  zazUrazDetailPanel->list->Init();
  zazUrazDetailPanel->swapButton->onClick.Add(this, [this](GameObject*) {
    ZazUrazLogic::SwapItem();
    ShowSelectedItem();
  });
}

// Can be called from outside before the panel has been created, hence the check.
void ZazUrazBuyCommand::ResetList() {
  if (zazUrazDetailPanel) zazUrazDetailPanel->list->Reset();
}

void ZazUrazBuyCommand::OnSuspend() {
  if (zazUrazDetailPanel) zazUrazDetailPanel->Activate(false);
}

void ZazUrazBuyCommand::OnResume() {
  if (!zazUrazDetailPanel) return;
  // Setting the list and the selection below may change the previous item, so it is saved here and
  // put back afterwards; otherwise the swap button could offer the wrong item. The list has to be
  // set before the selection.
  const auto previous = *ZazUrazLogic::previousItem;
  ZazUrazLogic::SetItemList(setItemList);
  if (selectedDetailsItem) ZazUrazLogic::SetSelectedItem(selectedDetailsItem);
  *ZazUrazLogic::previousItem = previous;
  zazUrazDetailPanel->Activate(true);
  ShowSelectedItem();
}

// ---- Showing an item
Routine ZazUrazBuyCommand::InitDetailView() {
  // The buttons depend on what the player owns, so the inventory is loaded before a view is
  // filled.
  if (!PlayerLogic::PlayerHasInventory()) co_await Call(LoadInventoryCommand::Create(this));
  // Read after the wait above, so a selection made in the meantime is the one shown.
  const auto item = selectedDetailsItem = *ZazUrazLogic::selectedItem;
  if (!item) co_return;
  SwitchTo(zazUrazDetailPanel->GetDetailPanel());
  if (detailsPanel) detailsPanel->Init();

  if (!item->isLimitedApparelItem) {
    // Reviews load alongside the details and may fail without consequence, whereas failed details
    // end the command. This must follow `Init`, because `AddReviews` needs the view's item.
    StartRoutine(LoadReviews(item->id));
    if (!co_await RunWithSuspend(LoadItemDetails(item))) co_return Exit();
  }
  co_await EndOfFrame();
  // Uses the member, not the local `item`: if another run of this routine has replaced it during
  // the waits, the newer item stays selected.
  ZazUrazLogic::SetSelectedItem(selectedDetailsItem);
  zazUrazDetailPanel->RefreshLabels();
  zazUrazDetailPanel->Hide(false);
}

// Old buttons are detached first, so clicks come from the visible view alone. With null, for a
// department without a view, all views are hidden and no button is attached.
void ZazUrazBuyCommand::SwitchTo(ZazUrazDetailViewPanel* view) {
  detailsPanel = view;
  zazUrazDetailPanel->ShowOnly(view);
  clicks->DetachAll();
  if (view) view->AttachButtons(*clicks);
}

// Returns false, which ends the command, if there is no wrapper or if the lookup of a level-up
// boost is invalid. Other items skip that lookup and pass a null group item on.
RoutineOf<bool> ZazUrazBuyCommand::LoadItemDetails(std::shared_ptr<const Item> item) {
  const auto details = co_await Call(GetItemRequestCommand::Create(this, item->id));
  if (!details->wrapper) co_return false;
  std::shared_ptr<ItemGroupItem> forLevel;
  if (ZazUrazLogic::IsSnack(details->wrapper->item.get(), SnackType::LevelUp)) {
    const auto lookup = co_await Call(GetItemGroupItemByUserLevelCommand::Create(this, details->wrapper->item));
    if (lookup->result == GetItemGroupItemByUserLevelCommand::CommandResult::Invalid) co_return false;
    forLevel = lookup->groupItem;
  }
  // The visible view may have changed during the requests; `OnItemData` drops data that doesn't
  // match its item.
  if (detailsPanel) detailsPanel->OnItemData(details->wrapper, forLevel);
  co_return true;
}

Routine ZazUrazBuyCommand::LoadReviews(Guid itemId) {
  if (!detailsPanel) co_return;
  // A missing response is cached as an empty list, so it isn't requested again. A failed request
  // caches nothing, so the next display of the item tries again.
  if (!ZazUrazLogic::cachedReviews->contains(itemId)) {
    const auto request = New<GetItemReviewsRequest>(itemId);
    if (!co_await Send(this, request, StringTable::GetExpandedString("webrequest.getItemReviews"))) co_return;
    (*ZazUrazLogic::cachedReviews)[itemId] = {itemId, request->response ? *request->response : std::vector<Review>()};
  }
  // The view reads the cache by its own item's id, so a late answer for an earlier item can't put
  // the wrong reviews on screen.
  if (detailsPanel) detailsPanel->AddReviews();
}

// ---- Buttons
Routine ZazUrazBuyCommand::FollowClick(Ref<GameObject> clicked) {
  using Choice = ZazUrazDetailViewPanel::ButtonSelection;
  const auto choice = detailsPanel ? detailsPanel->FindSelection(clicked) : std::nullopt;
  // `SetSelectedItem` also stores the wrapper that is to be bought. If it returns false, the click
  // has no further effect here.
  if (!choice || !detailsPanel->SetSelectedItem()) co_return;
  const auto item = selectedDetailsItem;
  switch (*choice) {
    case Choice::Purchase: co_await (item->isLimitedApparelItem ? PurchaseLimitedItem() : Purchase()); break;
    case Choice::Rent: co_await Rent(item->IsCoinItem() ? FlowPage::CoinRental : FlowPage::Rental); break;
    case Choice::Gift: co_await RunPurchaseFlow(FlowPage::Gifting); break;
  }
}

// `purchaseFlowCommand` is set just while the flow runs, because `IsPurchaseFlowOpen` and the
// input lock go by it. The returned shortcut tells the caller where the player wants to go next.
RoutineOf<PurchaseFlowCommand::InGameShortCut> ZazUrazBuyCommand::RunPurchaseFlow(FlowPage page) {
  const auto flow =
      PurchaseFlowCommand::Create(this, page == FlowPage::CoinRental ? InAppSubPanel::Coins : InAppSubPanel::Credits);
  flow->page = flow->gameObject->Add<ClassicStorePage>();
  // Leads to `ActivateButtons`, which works out the buttons' state anew.
  flow->cancel.Add(this, [this] { zazUrazDetailPanel->Cancelled(); });
  flow->equipPurchasedItem.Add(this, [this](bool isEquipping) { OnEquippingItem.Raise(isEquipping); });
  flow->disableParentOnSaveAccountPrompt = page != FlowPage::Purchase;
  *PurchaseFlowLogic::selectedPage = page;
  purchaseFlowCommand = flow;
  co_await Call(flow);
  purchaseFlowCommand = nullptr;
  co_return flow->shortcut;
}

Routine ZazUrazBuyCommand::Purchase() {
  co_await RunPurchaseFlow(FlowPage::Purchase);
  // While suspended, nothing needs refreshing, since `OnResume` shows the item afresh.
  if (IsSuspended()) co_return;
  co_await EndOfFrame();
  RefreshPanel();
}

Routine ZazUrazBuyCommand::PurchaseLimitedItem() {
  const auto purchase = PurchaseLimitedItemCommand::Create(this);
  purchaseFlowCommand = purchase;
  co_await Call(purchase);
  purchaseFlowCommand = nullptr;
  if (purchase->result != PurchaseLimitedItemCommand::Result::Updated) co_return;
  RefreshPanel();
  zazUrazDetailPanel->list->RefreshPanel();
}

Routine ZazUrazBuyCommand::Rent(FlowPage page) {
  const Ref<BaseCommand> self(this);
  // Rental prices are fetched before the first rental for credits and then kept. Coin rentals
  // don't need them.
  if (page == FlowPage::Rental && !*ZazUrazLogic::rentalPrices) {
    const auto prices = New<GetRentalCostRequest>();
    if (!co_await Send(self, prices, StringTable::GetExpandedString("webrequest.getrentalprices"))) co_return;
    ZazUrazLogic::SetRentalPrices(*prices->response);
  }
  const auto shortcut = co_await RunPurchaseFlow(page);

  // The bag is reloaded however the flow ended, as its outcome isn't checked. If reloading fails,
  // the panel stays as it was, but the equipment shortcut below still works.
  if (co_await LoadPlayer(self, PlayerPart::Bag)) {
    co_await EndOfFrame();
    RefreshPanel();
    ZazUrazLogic::OnRentalItemUpdate->Raise();
  }
  if (shortcut == PurchaseFlowCommand::InGameShortCut::Equipment) co_await ShowEquipment();
}

Routine ZazUrazBuyCommand::ShowEquipment() {
  // Suspended while the equipment screen is open; resuming brings back this screen's list and
  // item.
  SuspendMany({this});
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this, EquipmentOption::OptionType::Driver));
  ResumeMany({this});
}

// The view comes first, because rebuilding it writes the full price, and `RefreshLabels` then
// hands any discounted price to the clubs view.
void ZazUrazBuyCommand::RefreshPanel() {
  zazUrazDetailPanel->RefreshPanel();
  zazUrazDetailPanel->RefreshLabels();
}
