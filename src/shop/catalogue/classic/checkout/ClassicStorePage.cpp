/*
 * Carries out the purchase, gift or rental that the player set up on a page of the purchase flow.
 * `Open` must succeed first, as it sets the flow, the item and the panels that the other methods
 * use; `Buy` then checks the balance and runs the routine for the page. Outcomes are reported
 * through `flow->result`, which becomes `Success` once the request has gone through. Purchases and
 * rentals of items that fit in the bag continue to a confirmation, from which the player can equip
 * them.
 */
#include "shop/catalogue/classic/checkout/ClassicStorePage.h"

#include "core/strings/ZuzuStrings.h"
#include "net/api/catalogue/GetItemGroupItemByUserLevelRequest.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "player/LoadProfileCommand.h"
#include "services/EventLogic.h"
#include "services/RateAppLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/classic/checkout/EquipAfterPurchase.h"
#include "shop/catalogue/classic/checkout/PurchaseFlowConfirmationPanel.h"
#include "shop/catalogue/classic/checkout/PurchaseFlowPagesPanel.h"
#include "shop/catalogue/classic/checkout/PurchaseRules.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "shop/catalogue/purchase/Spending.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/packs/BoughtPacks.h"
#include "shop/store/TopShopLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

static bool GoesIntoNoBag(const Item& item) {
  return item.itemType == ItemType::Avatar || item.itemType == ItemType::Bag || item.itemType == ItemType::Snack;
}

bool ClassicStorePage::Open(PurchaseFlowCommand* ofFlow, PurchaseFlowPanel* frame) {
  page = *PurchaseFlowLogic::selectedPage;
  wanted = *ZazUrazLogic::purchaseItem;
  // On false, `flow` and the panels have not been set, so the caller must not go on to the other
  // methods.
  if (!wanted || !wanted->item || page == FlowPage::None || page == FlowPage::Credits) return false;
  flow = ofFlow;
  purchaseFlowPanel = frame;
  // Decides which balance `CheckBalance` looks at: coins on the coin rental page or when the flow
  // was opened at its coins panel, otherwise credits.
  paysCoins = flow->inAppSubPanel == InAppSubPanel::Coins || page == FlowPage::CoinRental;
  pages = PurchaseFlowPagesPanel::OpenIn(frame, page);
  activePanel = pages->FindPage(page);
  if (activePanel) activePanel->Init(wanted, page);
  if (page == FlowPage::Confirmation) pages->confirmationPanel->Init(*wanted);
  return true;
}

Ref<ClickListener> ClassicStorePage::CreateClickListener() const { return pages->CreateClickListener(); }

// False means that nothing was attempted, for lack of a quantity or of funds. True means only that
// the routine for the page has run; whether it succeeded is in `flow->result`. Needs a page for
// which `Open` found an active panel.
RoutineOf<bool> ClassicStorePage::Buy() {
  if (!activePanel->Quantity() || !co_await CheckBalance(activePanel->Total())) co_return false;
  if (page == FlowPage::Purchase) co_await PurchaseItem();
  if (page == FlowPage::Gifting) co_await PurchaseGift();
  if (page == FlowPage::Rental || page == FlowPage::CoinRental) co_await PurchaseRental();
  co_return true;
}

RoutineOf<bool> ClassicStorePage::CheckBalance(std::int64_t price) {
  // Both functions return true when the balance is too low for the price.
  if (!(paysCoins ? PurchaseFlowLogic::DisplayCoinPurchase(price) : PurchaseFlowLogic::DisplayCreditPurchase(price))) {
    co_return true;
  }
  co_await ShortBalance::Tell(Ref<BaseCommand>(flow), paysCoins);
  co_return false;
}

Routine ClassicStorePage::Refuse(std::string textKey) {
  co_await Call(ErrorDialogCommand::Create(flow, ZuzuStrings::purchaseGenericErrorHeader(),
                                           StringTable::GetExpandedString(textKey)));
}

Routine ClassicStorePage::PurchaseItem() {
  const Item& item = *wanted->item;
  if (!TopShopLogic::ItemWithinTierAndLevelLimits(item)) co_return co_await Refuse("error.rentPurchaseItem");
  const auto request = New<PurchaseItemRequest>(ToText(item.id));
  request->quantity = *activePanel->Quantity();
  if (const auto* option = PurchaseRules::FindChosenOption(*wanted, page)) request->groupKey = option->itemGroupKey;
  const std::int32_t price = activePanel->Total();
  // Looks at the credits even where `CheckBalance` compared coins, and reports a shortage through
  // `flow->reason` instead of `ShortBalance::Tell`.
  if (PurchaseFlowLogic::DisplayCreditPurchase(price)) {
    flow->reason = PurchaseFlowCommand::FailureReason::Credits;
    co_return;
  }

  if (!co_await Spending::Pay(
          Ref<BaseCommand>(flow), request, {.amount = price},
          {.message = StringTable::GetFormattedString("PurchaseItem", item.name),
           .wasCarriedOut = Spending::HasBought(wanted->item, PurchaseRules::LeastPrice(*wanted, page))})) {
    co_return;
  }
  flow->result = PurchaseFlowCommand::Result::Success;
  RateAppLogic::SetRateAppTrigger();
  // The owned items and the ended rental are updated before `onInventory` is raised, so that its
  // listeners see the new state. Gear is not entered among the owned items.
  if (item.itemType != ItemType::Gear) PlayerLogic::AddOwnedItem(item.id);
  PurchaseFlowLogic::EndRental(PurchaseFlowLogic::FindDiscountedClub(item));
  PlayerLogic::PlayerUpdate();
  PlayerLogic::CurrentPlayer()->onInventory.Raise();
  co_await FinishPurchase();
}

Routine ClassicStorePage::FinishPurchase() {
  const Item& item = *wanted->item;
  // Gear and snacks reload the profile with its inventory instead of being equipped; an apparel
  // pack is opened before that. Avatars and bags need neither step, and everything else goes on to
  // `EquipItem`.
  if (item.itemType == ItemType::Gear || dynamic_cast<const Item::Snack*>(&item)) {
    purchaseFlowPanel->Activate(false);
    if (item.itemType == ItemType::Gear && TopShopLogic::IsApparelPack(item)) {
      const Ref<BoughtPacks> packs(gameObject->Find<BoughtPacks>());
      co_await packs->Await();
      co_await packs->Open();
    }
    co_await Call(LoadProfileCommand::CreateWithInventory(flow));
  } else if (!GoesIntoNoBag(item)) {
    co_await EquipItem();
  }
}

Routine ClassicStorePage::PurchaseRental() {
  const Item& item = *wanted->item;
  if (!item.isRentable) co_return co_await Refuse("error.rentItem");
  if (!TopShopLogic::ItemWithinTierAndLevelLimits(item)) co_return co_await Refuse("error.rentTierItem");
  const auto request = New<RentItemRequest>(item.id, PurchaseRules::RentalDurationOf(page));
  request->currency = PurchaseRules::CurrencyOf(page);
  const std::int32_t price = activePanel->Total();

  // Avatars, bags and snacks are passed on with an amount of 0 whatever the panel shows: a total
  // of 250 becomes 0 for a bag but stays 250 for a club.
  if (!co_await Spending::Pay(Ref<BaseCommand>(flow), request,
                              {.amount = GoesIntoNoBag(item) ? 0 : price, .currency = request->currency},
                              {.message = StringTable::GetFormattedString("webrequest.renting", item.name),
                               .wasCarriedOut = Spending::HasRented(wanted->item)})) {
    // A failed rental must not leave a shortcut set on the flow.
    flow->shortcut = PurchaseFlowCommand::InGameShortCut::None;
    co_return;
  }
  flow->result = PurchaseFlowCommand::Result::Success;
  if (GoesIntoNoBag(item)) co_return;
  if (page == FlowPage::CoinRental) {
    EventLogic::LogCoinsEvent("ZazUrazCoinRental", "CoinsBundle", {}, price, {{"GameObjectID", item.gameObjectId}});
  }
  PlayerLogic::PlayerUpdate();
  co_await EquipItem();
}

Routine ClassicStorePage::PurchaseGift() {
  const Item& item = *wanted->item;
  const std::string recipient = pages->giftingPanel->Recipient();
  const auto request = New<GiftItemRequest>(item.id, recipient);
  request->message = pages->giftingPanel->Message();
  std::int32_t price = activePanel->Total();
  // The price of such a gift depends on the recipient's level, so it is looked up, and the balance
  // is checked again: `Buy` compared only the panel's total. If the panel shows 100 and the lookup
  // returns 150, the player needs 150. The lookup also supplies the group key.
  if (PurchaseRules::IsLevelUpGift(*wanted, page)) {
    if (!item.itemGroupGuid) co_return;
    const auto lookup = New<GetItemGroupItemByUserLevelRequest>(*item.itemGroupGuid, recipient);
    if (!co_await Send(flow, lookup, {.showProgress = false})) co_return;
    price = lookup->response->price;
    if (!co_await CheckBalance(price)) co_return;
    request->groupKey = lookup->response->itemGroupKey;
  } else if (const auto* option = PurchaseRules::FindChosenOption(*wanted, page)) {
    request->groupKey = option->itemGroupKey;
  }
  // `HasPaid` gets the lower of the two prices: with a price of 300 and a least price of 400, it
  // is 300.
  if (co_await Send(flow, request,
                    {.message = StringTable::GetFormattedString("webrequest.gifting", item.name),
                     .wasCarriedOut = Spending::HasPaid(std::min(price, PurchaseRules::LeastPrice(*wanted, page)))})) {
    flow->result = PurchaseFlowCommand::Result::Success;
  }
  RateAppLogic::SetRateAppTrigger();
}

// ---- Equipping after a purchase
Routine ClassicStorePage::EquipItem() {
  // Items without an equipment definition cannot be equipped, so the flow ends here. The early
  // returns in this routine do not touch `flow->result`, so the purchase still counts as a
  // success.
  if (!EquipmentDefRepository::Find(wanted->item->gameObjectId)) co_return;
  page = *PurchaseFlowLogic::selectedPage = FlowPage::Confirmation;
  const auto bag =
      co_await LoadBag(Ref<BaseCommand>(flow), {.message = StringTable::GetString("webrequest.getinventory")});
  if (!bag) co_return;

  const Ref<PurchaseFlowConfirmationPanel> confirmation = pages->confirmationPanel;
  pages->Init(page);
  confirmation->Init(*wanted);
  const auto clicked = co_await confirmation->CreateClickListener()->NextOrBack();
  // Only the equip button goes on; any other click, or none, leaves the bag as it is.
  if (!clicked || clicked->name != "Button_Equip_Now") co_return;
  pages->Init(FlowPage::None);
  // An item that fits in just one place is saved there at once; otherwise the player chooses the
  // place on the equipment screen.
  const bool hasOnePlace = EquipAfterPurchase::HasOnePlace(*confirmation->purchasedItemData);
  co_await (hasOnePlace ? AutoEquipPurchasedItem(bag) : LaunchEquipmentPanel());
}

Routine ClassicStorePage::AutoEquipPurchasedItem(std::shared_ptr<const GetInventoryResponse> inventory) {
  const auto& bought = *pages->confirmationPanel->purchasedItemData;
  const auto request = New<SaveBagRequest>();
  request->ballId = EquipAfterPurchase::BallToSave(bought, *wanted, *inventory);
  request->clubIds = EquipAfterPurchase::ClubsToSave(bought, *inventory);
  // The player's equipment is updated locally only after the request has succeeded, so a failed
  // save leaves it unchanged.
  if (co_await Send(flow, request, StringTable::GetString("webrequest.saveinventory")))
    PlayerLogic::UpdatePlayerEquipped(*request);
}

Routine ClassicStorePage::LaunchEquipmentPanel() {
  purchaseFlowPanel->Activate(false);
  flow->equipPurchasedItem.Raise(true);
  // Suspends the parent and not the flow itself, whose routine is still waiting here for the
  // equipment screen. The two steps are undone in reverse order afterwards, and both are needed:
  // without the final false, listeners would go on treating the equipping as open.
  BaseCommand::SuspendMany({flow->Parent()});
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(flow, EquipmentOption::OptionType::Driver));
  BaseCommand::ResumeMany({flow->Parent()});
  flow->equipPurchasedItem.Raise(false);
}
