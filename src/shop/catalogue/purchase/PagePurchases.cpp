// What the pages of the purchase flow buy, and what follows a purchase.
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "net/api/catalogue/GetItemGroupItemByUserLevelRequest.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "services/RateAppLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/purchase/EquipAfterPurchase.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowConfirmationPanel.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/catalogue/purchase/PurchaseRules.h"
#include "shop/catalogue/purchase/Spending.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/packs/BoughtPacks.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"
#include "shop/store/TopShopLogic.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

// FinishPurchase and PurchaseRental use this to leave out the step that offers to equip the item.
static bool GoesIntoNoBag(const Item& item) {
  return item.itemType == ItemType::Avatar || item.itemType == ItemType::Bag || item.itemType == ItemType::Snack;
}

// Runs the purchase that belongs to the page. The purchase routines simply return when they refuse
// or fail, so cancel is raised after those outcomes as well as after success. Pages without a case
// end without raising it.
Routine PurchaseFlowCommand::PurchaseConfirmation() {
  switch (page) {
    case FlowPage::Purchase: co_await PurchaseItem(); break;
    case FlowPage::Gifting: co_await PurchaseGift(); break;
    case FlowPage::Rental:
    case FlowPage::CoinRental: co_await PurchaseRental(); break;
    default: co_return;
  }
  cancel.Raise();
}

// Waits for the dialog. Callers return right after it, so the result keeps the value it had.
Routine PurchaseFlowCommand::Refuse(std::string textKey) {
  co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::purchaseGenericErrorHeader(),
                                           StringTable::GetExpandedString(textKey)));
}

// Checks the limits, then the balance, then sends. The player's local state changes after the
// server has accepted the request, so an early return leaves it untouched.
Routine PurchaseFlowCommand::PurchaseItem() {
  const Item& item = *wanted->item;
  if (!TopShopLogic::ItemWithinTierAndLevelLimits(item)) co_return co_await Refuse("error.rentPurchaseItem");
  const auto request = New<PurchaseItemRequest>(ToText(item.id));
  request->quantity = *activePanel->Quantity();
  if (const auto* option = PurchaseRules::FindChosenOption(*wanted, page)) request->groupKey = option->itemGroupKey;
  const std::int32_t price = activePanel->Total();
  // True means that the credits don't cover the total. The reason tells the caller why nothing was
  // bought.
  if (PurchaseFlowLogic::DisplayCreditPurchase(price)) {
    reason = FailureReason::Credits;
    co_return;
  }

  // Taken before the request goes out and used after the reply to subtract the price. Keep it
  // ahead of the send, which can itself change the balance while this routine waits.
  const auto balance = BalanceMark::Now();
  if (!co_await Spending::Send(Ref<BaseCommand>(this), request,
                               StringTable::GetFormattedString("PurchaseItem", item.name)))
    co_return;
  result = Result::Success;
  RateAppLogic::SetRateAppTrigger();
  // Ownership, the ended rental and the balance are all brought up to date before PlayerUpdate and
  // onInventory are raised, so that listeners don't read a half-changed player.
  if (item.itemType != ItemType::Gear) PlayerLogic::AddOwnedItem(item.id);
  PurchaseRules::EndRental(PurchaseFlowLogic::FindDiscountedClub(item));
  balance.SpendCredits(price);
  PlayerLogic::PlayerUpdate();
  PlayerLogic::CurrentPlayer()->onInventory.Raise();
  co_await FinishPurchase();
}

// Gear and snacks close the panel and reload the profile; with an apparel pack, the packs are
// opened first. Other items go on to equipping, except avatars and bags, which need no further
// step.
Routine PurchaseFlowCommand::FinishPurchase() {
  const Item& item = *wanted->item;
  if (item.itemType == ItemType::Gear || dynamic_cast<const Item::Snack*>(&item)) {
    purchaseFlowPanel->Activate(false);
    if (item.itemType == ItemType::Gear && TopShopLogic::IsApparelPack(item)) co_await OpenBoughtPacks();
    co_await ReloadProfile();
  } else if (!GoesIntoNoBag(item)) {
    co_await EquipItem();
  }
}

Routine PurchaseFlowCommand::PurchaseRental() {
  const Item& item = *wanted->item;
  if (!item.isRentable) co_return co_await Refuse("error.rentItem");
  if (!TopShopLogic::ItemWithinTierAndLevelLimits(item)) co_return co_await Refuse("error.rentTierItem");
  // The page decides both the duration and the currency, so credit and coin rentals share this
  // routine.
  const auto request = New<RentItemRequest>(item.id, PurchaseRules::RentalDurationOf(page));
  request->currency = PurchaseRules::CurrencyOf(page);
  const std::int32_t price = activePanel->Total();

  const auto balance = BalanceMark::Now();
  if (!co_await Spending::Send(Ref<BaseCommand>(this), request,
                               StringTable::GetFormattedString("webrequest.renting", item.name))) {
    // A failed rental also clears the shortcut, so it isn't left set after the flow ends.
    shortcut = InGameShortCut::None;
    co_return;
  }
  result = Result::Success;
  if (GoesIntoNoBag(item)) co_return;
  if (page == FlowPage::CoinRental) {
    EventLogic::LogCoinsEvent("ZazUrazCoinRental", "CoinsBundle", {}, price, {{"GameObjectID", item.gameObjectId}});
    balance.SpendCoins(price);
  } else {
    balance.SpendCredits(price);
  }
  PlayerLogic::PlayerUpdate();
  co_await EquipItem();
}

Routine PurchaseFlowCommand::PurchaseGift() {
  const Item& item = *wanted->item;
  const std::string recipient = purchaseFlowPanel->giftingPanel->Recipient();
  const auto request = New<GiftItemRequest>(item.id, recipient);
  request->message = purchaseFlowPanel->giftingPanel->Message();
  // The price of a level-up gift depends on the recipient, so it is looked up and checked against
  // the balance before the gift is sent. The reply also supplies the group key. A missing item
  // group, a failed lookup or a failed balance check ends the routine with no gift sent.
  if (PurchaseRules::IsLevelUpGift(*wanted, page)) {
    if (!item.itemGroupGuid) co_return;
    const auto lookup = New<GetItemGroupItemByUserLevelRequest>(*item.itemGroupGuid, recipient);
    if (!co_await Send(this, lookup, {.showProgress = false})) co_return;
    if (!co_await CheckBalance(lookup->response->price)) co_return;
    request->groupKey = lookup->response->itemGroupKey;
  } else if (const auto* option = PurchaseRules::FindChosenOption(*wanted, page)) {
    request->groupKey = option->itemGroupKey;
  }
  // Unlike the other purchases, a gift isn't added to the player's items and leads to no equip
  // step.
  if (co_await Spending::Send(Ref<BaseCommand>(this), request,
                              StringTable::GetFormattedString("webrequest.gifting", item.name))) {
    result = Result::Success;
  }
  RateAppLogic::SetRateAppTrigger();
}

// ---- Equipping what was bought
Routine PurchaseFlowCommand::EquipItem() {
  // Without an equipment definition there is nothing to equip, so the purchase ends here, already
  // successful.
  if (!EquipmentDefRepository::Find(wanted->item->gameObjectId)) co_return;
  // The command's own page and the shared selection must change together, since other code reads
  // the shared one.
  page = *PurchaseFlowLogic::selectedPage = FlowPage::Confirmation;
  const auto inventory = New<GetInventoryRequest>();
  if (!co_await Send(this, inventory, StringTable::GetString("webrequest.getinventory"))) co_return;
  // The new item must be in the local inventory before the confirmation is filled and the
  // equipment screen can open.
  PlayerLogic::UpdatePlayerInventory(*inventory->response);

  const Ref<PurchaseFlowConfirmationPanel> confirmation = purchaseFlowPanel->confirmationPanel;
  purchaseFlowPanel->Init(page);
  confirmation->Init(*wanted);
  const auto clicked = co_await confirmation->CreateClickListener()->NextOrBack();
  // Going back or choosing another button keeps the purchase but leaves the equipment alone.
  if (!clicked || clicked->name != "Button_Equip_Now") co_return;
  purchaseFlowPanel->Init(FlowPage::None);
  const bool hasOnePlace = EquipAfterPurchase::HasOnePlace(*confirmation->purchasedItemData);
  // An item with one possible place is saved there directly; otherwise the player chooses on the
  // equipment screen. The conditional creates just the chosen routine.
  co_await (hasOnePlace ? AutoEquipPurchasedItem(inventory->response) : LaunchEquipmentPanel());
}

// Works from the inventory that EquipItem has just fetched, so it needs no second request. Ball
// and clubs go out in one save, and the local equipment changes only if that save succeeds.
Routine PurchaseFlowCommand::AutoEquipPurchasedItem(std::shared_ptr<const GetInventoryResponse> inventory) {
  const auto& bought = *purchaseFlowPanel->confirmationPanel->purchasedItemData;
  const auto request = New<SaveBagRequest>();
  request->ballId = EquipAfterPurchase::BallToSave(bought, *wanted, *inventory);
  request->clubIds = EquipAfterPurchase::ClubsToSave(bought, *inventory);
  if (co_await Send(this, request, StringTable::GetString("webrequest.saveinventory")))
    PlayerLogic::UpdatePlayerEquipped(*request);
}

// The two events and the suspend and resume calls form pairs around the equipment screen. Keep
// both halves, or listeners would go on believing that an item is being equipped and the creator
// would stay suspended.
Routine PurchaseFlowCommand::LaunchEquipmentPanel() {
  purchaseFlowPanel->Activate(false);
  equipPurchasedItem.Raise(true);
  SuspendCreator();
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this, EquipmentOption::OptionType::Driver));
  ResumeCreator();
  equipPurchasedItem.Raise(false);
}

// ---- Apparel packs
void PurchaseFlowCommand::OnRavorerEventReceived(const BaseEvent& event) {
  const auto* packs = event.As<GearPurchaseEvent>();
  if (!packs && !event.As<GearItemPurchaseEvent>()) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("PurchaseFlowCommand.OnRavorerEventReceived", event);
  if (packs) OnGearPackPurchase(*packs);
}

void PurchaseFlowCommand::OnGearPackPurchase(const GearPurchaseEvent& event) {
  // A later pack event replaces an opening that is still held here, so the old command is
  // destroyed before its reference is overwritten.
  if (packOpeningCommand) packOpeningCommand->Destroy();
  GearLogic::ReportBoughtPacks(event.gearPacks, ZazUrazLogic::selectedItem->get());
  packOpeningCommand = SponsorshipPackOpeningCommand::CreateWithoutShowingTier(this, event.gearPacks);
}

Routine PurchaseFlowCommand::OpenBoughtPacks() {
  const Ref<BaseCommand> flow(this);
  // The packs come in a game event, apart from the reply to the purchase. If the event came first,
  // the member is already set and the condition holds at once.
  co_await BoughtPacks::Await(flow, [this] { return bool(packOpeningCommand); });
  // Taken out of the member, so that a later event doesn't destroy the opening that the player is watching.
  co_await BoughtPacks::Open(flow, std::exchange(packOpeningCommand, nullptr));
}
