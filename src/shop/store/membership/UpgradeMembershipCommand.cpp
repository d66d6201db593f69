/*
 * Sells a membership from start to finish: it loads the subscriptions on offer, lets the player
 * pick one, shows it on the store's card, checks the balance, sends the order and shows the
 * receipt. The loaded data stays in shopDatas, keyed by type, and the later steps read prices and
 * the chosen option from there. Cancelling on the card leads back to the choice, while closing the
 * choice ends the command. A failed load ends it before the upgrade panel is created.
 */
#include "shop/store/membership/UpgradeMembershipCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/transport/Send.h"
#include "player/LoadProfileCommand.h"
#include "services/EventLogic.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "shop/store/membership/UpgradeMembershipPanel.h"
#include "ui/NoClickPanel.h"
#include "ui/OwnPanel.h"

Routine UpgradeMembershipCommand::RunInternal() {
  OwnPanel(this, CreateNoClickPanel());
  EventLogic::LogEvent("GoalsAndAchievements", "Goals", "Navigation", "UpgradeMembershipPanel");
  if (!co_await LoadSubscriptions()) co_return;
  upgradePanel = OwnPanel(this, CreateUpgradeMembershipPanel());
  upgradePanel->Init(PriceOf(Subscriptions::Plus), PriceOf(Subscriptions::Premier));

  Subscriptions chosen = Subscriptions::None;
  // Repeats until the player confirms on the card. Each round shows the same upgrade panel again
  // but builds a new card.
  do {
    chosen = co_await ChooseSubscription();
    if (chosen == Subscriptions::None) co_return;
  } while (!co_await ConfirmOnCard(chosen));
  // Read after the card has been confirmed, because the card works on this same shared data.
  const ShopOption option = shopDatas.at(chosen)->Chosen();
  if (co_await CheckoutSteps::CheckBalance(Ref<BaseCommand>(this), option, CheckoutAisle::Purchase)) {
    co_await Buy(chosen);
  }
}

RoutineOf<bool> UpgradeMembershipCommand::LoadSubscriptions() {
  const auto request = New<GetItemsByCategoryRequest>(ItemCategory::Subscriptions);
  request->sort = ItemSortOrder::None;
  request->topShop = request->thumbnails = true;
  if (!co_await Send(this, request, {.showProgress = false})) co_return false;

  // The filter below is given no list, so the downloaded one has to be set here first.
  ZazUrazLogic::SetItemList(std::make_shared<ItemList>(*request->response));
  const TopShopFilterData subscriptions{
      .shelf = {ZazUrazLogic::ZazUrazDepartment::Accessories, ItemCategory::Subscriptions}};
  for (const auto& item : TopShopLogic::GetFilteredItemList(subscriptions)) {
    const auto isNamed = [&](const char* word) { return item->name.find(word) != std::string::npos; };
    // Subscriptions are told apart by a word in their name; those with neither word are skipped. A
    // name with both words would count as Plus.
    if (!isNamed("Plus") && !isNamed("Premier")) continue;
    const Subscriptions type = isNamed("Plus") ? Subscriptions::Plus : Subscriptions::Premier;
    // The first item of a type wins and later ones aren't fetched. A failed fetch ends the whole
    // load, but a type that isn't listed is no failure: PriceOf() then gives no price.
    if (!shopDatas.contains(type) && !co_await LoadSubscription(type, item)) co_return false;
  }
  co_return true;
}

RoutineOf<bool> UpgradeMembershipCommand::LoadSubscription(Subscriptions type, std::shared_ptr<Item> listed) {
  const auto loading = co_await Call(GetItemRequestCommand::Create(this, listed->id, {.returnParent = true}));
  if (loading->result != GetItemRequestCommand::CommandResult::Success || !loading->wrapper->item) co_return false;
  const auto data = std::make_shared<TopShopData>();
  data->SetItemWrapper(loading->wrapper);
  shopDatas[type] = data;
  co_return true;
}

std::optional<std::int32_t> UpgradeMembershipCommand::PriceOf(Subscriptions type) const {
  if (!shopDatas.contains(type)) return std::nullopt;
  return shopDatas.at(type)->Chosen().PriceIn(CheckoutAisle::Purchase);
}

// Shows the panel just for the time of the choice and hides it again before returning, so that it
// doesn't stay up behind the card.
RoutineOf<UpgradeMembershipCommand::Subscriptions> UpgradeMembershipCommand::ChooseSubscription() {
  upgradePanel->Hide(false);
  const auto clicks = upgradePanel->CreateClickListener();
  Ref<GameObject> clicked;
  do {
    clicked = co_await clicks->NextOrBack();
  } while (clicked == ApplicationEventManager::AndroidBackKeyObject());
  // The next round creates its own listener, so this one lets go of the buttons.
  clicks->DetachAll();
  upgradePanel->Hide(true);
  if (clicked == upgradePanel->closeButton->gameObject) co_return Subscriptions::None;
  // The ordinary Premier button and the upgrade button for Plus members both end here as Premier.
  co_return clicked == upgradePanel->plusButton->gameObject ? Subscriptions::Plus : Subscriptions::Premier;
}

// Returns true with the card still open, because the balance check and the order follow while it
// is showing; Buy() removes it after a successful order. On cancel the card is destroyed here, as
// the next round makes another.
RoutineOf<bool> UpgradeMembershipCommand::ConfirmOnCard(Subscriptions type) {
  itemPanel = OwnPanel(this, CreateTopShopDetailCardPanel());
  itemPanel->Init(shopDatas.at(type), /*allowItemPaging=*/false);
  itemPanel->SetForCheckout();
  const Ref<TopShopItemCardEntry> card = itemPanel->currentEntry;
  // Clicks on other parts of the card don't end the wait.
  for (;;) {
    const auto clicked = co_await itemPanel->NextClick();
    if (clicked == card->getItemButton->gameObject) co_return true;
    if (clicked == card->cancelButton->gameObject) break;
  }
  itemPanel->Destroy();
  co_return false;
}

Routine UpgradeMembershipCommand::Buy(Subscriptions type) {
  const auto data = shopDatas.at(type);
  if (!co_await CheckoutSteps::SendOrder(Ref<BaseCommand>(this), data->ItemToPurchase(), "PurchaseItem",
                                         data->selectedItem->name,
                                         Spending::HasBought(data->Chosen().item, *PriceOf(type)))) {
    // A failed order skips the event, the reload and the receipt.
    co_return;
  }
  const bool isPlus = type == Subscriptions::Plus;
  EventLogic::LogEvent("GoalsAndAchievements", "Goals", isPlus ? "Kv_L0_plus-membership" : "Kv_L0_premier-membership",
                       isPlus ? "UpgradeToPlus" : "UpgradeToPremier", data->Chosen().PriceIn(CheckoutAisle::Purchase));
  // Reloads the profile with its inventory before the receipt, so that the new membership is known
  // by then.
  co_await Call(LoadProfileCommand::CreateWithInventory(this));
  itemPanel->Destroy();
  co_await Call(TopShopReceiptCommand::Create(this, data));
}
