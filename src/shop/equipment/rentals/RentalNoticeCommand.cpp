/*
 * Runs the rental notice from choosing the clubs to the last click. RunInternal reloads the bag if
 * asked to, lets ShowNotice create the panel, then handles one click at a time until an action
 * closes the notice or rentalClubs is empty. Buying a club, or removing a single one, drops it
 * from that list. The separate listedItems is loaded once and keeps bought clubs for equipping.
 * Actions leave their outcome in result, and the loop recomputes the prices after each. Remove can
 * clear noticePanel, so the panel must be tested after an action before it is used.
 */
#include "shop/equipment/rentals/RentalNoticeCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetMultiItemRequest.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/store/ApiError.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/inventory/AutoEquipCommand.h"
#include "shop/equipment/inventory/LoadInventoryCommand.h"
#include "shop/equipment/inventory/PlayerInventory.h"
#include "shop/equipment/rentals/RentalNoticePanel.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Ref<RentalNoticeCommand> RentalNoticeCommand::Create(BaseCommand* parent, bool refreshInventory) {
  const auto command = TypedBaseCommand::Create(parent);
  command->refreshInventory = refreshInventory;
  return command;
}

// If the bag can't be loaded or there is nothing to show, the command ends with result still None.
Routine RentalNoticeCommand::RunInternal() {
  constexpr double secondsBeforeFirstClick = 1, secondsAfterClick = 0.5;
  if (refreshInventory && !co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Bag)) co_return;
  if (!co_await ShowNotice()) co_return;

  // The listener is created only after this wait, so it hears no click from the notice's first
  // second.
  co_await Seconds(secondsBeforeFirstClick);
  const auto clicks = noticePanel->CreateClickListener();
  // An empty list ends the loop even if the action didn't ask to close. With a single club, a
  // successful Buy drops it and HandleClick returns false, yet the notice closes.
  for (bool isClosing = false; !isClosing && !rentalClubs.empty();) {
    clicks->PopAll();  // A second press while the first was carried out must not buy again.
    isClosing = co_await HandleClick(co_await clicks->NextOrBack());
    // Remove has destroyed the panel because the bag couldn't be loaded, so nothing below may run.
    if (!noticePanel) co_return;
    noticePanel->SetPrices(RentalRules::TotalsOf(rentalClubs));
    // Also waits after the last action, so a done mark stays visible for half a second before the
    // panel goes.
    co_await Seconds(secondsAfterClick);
  }
  noticePanel->Destroy();
  // Looks at the last action alone: a failed equip followed by a successful purchase doesn't open
  // the equipment screen.
  if (result == Result::UnableToEquip) co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
}

// Returns false without creating a panel if there is no mode, no item list or no club to show, or
// if the only club is a coin item. Among several clubs a coin item is kept.
RoutineOf<bool> RentalNoticeCommand::ShowNotice() {
  const RentalRules::Mode mode = RentalRules::ChooseMode();
  if (mode == RentalRules::Mode::None) co_return false;
  const auto loader = LoadInventoryCommand::CreateForceUpdateWithRentals(this);
  loader->itemType = ItemType::Club;
  const auto storeItems = (co_await Call(loader))->itemList;
  if (!storeItems) co_return false;

  rentalClubs = RentalRules::ClubsFor(mode, *storeItems);
  const bool isSingle = rentalClubs.size() == 1;
  if (rentalClubs.empty() || (isSingle && ClubLogic::IsCoinItem(&rentalClubs.front(), storeItems.get()))) {
    co_return false;
  }
  if (mode == RentalRules::Mode::ExpiredDiscountedClubs) RentalRules::NoteLastChances(rentalClubs);
  noticePanel = Own(isSingle ? CreateRentalSingleModalPanel() : CreateRentalMultiModalPanel());
  noticePanel->UpdateRentalPanel(mode, rentalClubs, storeItems.get());
  // Reads rentalClubs at the time of the call, not as it is now, so the totals leave out clubs
  // dropped in the meantime.
  const auto showPrices = [this] { noticePanel->SetPrices(RentalRules::TotalsOf(rentalClubs)); };
  noticePanel->onTimeOver.Add(this, showPrices);
  showPrices();
  co_return true;
}

// Buttons of the whole notice are tried first. Other clicks go to the entry that contains the
// clicked object, and these don't ask to close, whatever their outcome.
RoutineOf<bool> RentalNoticeCommand::HandleClick(Ref<GameObject> clicked) {
  using Action = RentalNoticePanel::Action;
  DebugUtils::Log("CLICKED TARGET " + clicked->name);
  switch (noticePanel->ActionOf(clicked)) {
    case Action::Exit: co_return true;
    case Action::MyOffers: {
      DebugUtils::Log("My Offers");
      result = Result::MyOffers;
      // The store isn't opened here. The link is handed to the caller through `next`.
      const auto offers = std::make_shared<ZazUrazDeepLink>();
      offers->startLink = TopShopDeepLink::Recommended;
      next = offers;
      co_return true;
    }
    case Action::BuyAndEquipAll:
      DebugUtils::Log("BUY EQUIP ALL");
      // A failed purchase keeps the notice open for another try. After a successful one it closes
      // even if equipping fails, and RunInternal then opens the equipment screen.
      if (!co_await BuyAll()) co_return false;
      co_await EquipAll();
      co_return true;
    // Closes after success even if coin clubs, which PurchaseListedItems skips, are left in
    // rentalClubs.
    case Action::BuyAll: DebugUtils::Log("BUY ALL"); co_return co_await BuyAll();
    case Action::EquipAll:
      DebugUtils::Log("EQUIP ALL");
      co_await EquipAll();
      co_return true;
    case Action::RemoveAll:
      DebugUtils::Log("REMOVE ALL");
      co_await Remove(rentalClubs);
      co_return true;
    case Action::None: break;
  }
  if (auto* entry = clicked->FindInParents<RentalNoticeEntry>()) {
    co_await HandleEntryClick(Ref<RentalNoticeEntry>(entry), clicked);
  }
  co_return false;
}

Routine RentalNoticeCommand::HandleEntryClick(Ref<RentalNoticeEntry> entry, Ref<GameObject> clicked) {
  using ItemAction = RentalNoticeEntry::ItemAction;
  // A copy, so the action goes on with the club as it was when clicked, even if the entry's timer
  // marks its own as expired during an await.
  const ClubItem club = entry->itemReference;
  const auto action = entry->ActionOf(clicked);
  // BuyEquip passes through both this step and the next. A failed purchase returns here, so a club
  // that wasn't bought isn't equipped.
  if (action == ItemAction::Buy || action == ItemAction::BuyEquip) {
    if (!co_await Buy(club)) co_return;
  }
  if (action == ItemAction::Equip || action == ItemAction::BuyEquip) {
    // An equipped club isn't dropped: it still counts in the totals and can still be bought.
    if (co_await Equip(club)) entry->SetEquipped();
  }
  if (action == ItemAction::Remove && co_await Remove({club})) {
    entry->SetRemoved();
    Drop(club);
    const std::string id = RentalRules::CatalogueIdOf(club);
    // Without this, a later EquipAll would put the removed club back into the bag. Bought clubs
    // stay in the list for that very purpose.
    if (listedItems) std::erase_if(*listedItems, [&](const auto& item) { return item->gameObjectId == id; });
  }
}

void RentalNoticeCommand::Drop(const ClubItem& club) {
  // `club` must not refer to an element of rentalClubs, because erase_if moves elements while it
  // is still comparing with it. Both callers pass a copy of their own.
  std::erase_if(rentalClubs, [&](const ClubItem& listed) { return listed.id == club.id; });
}

// Button actions

RoutineOf<bool> RentalNoticeCommand::Buy(ClubItem club) {
  // Read once, so the amount checked against the balance is the amount subtracted after the
  // purchase.
  const std::int32_t price = PurchaseFlowLogic::GetRentalClubPrice(club);
  result = Result::UnableToPurchase;
  if (!co_await CheckCredits(price)) co_return false;

  ShowMessage("rentalNotice.Purchasing");
  const auto balance = BalanceMark::Now();
  const bool wasBought = co_await Purchase(club, RentalRules::CatalogueIdOf(club));
  HideMessage();
  noticePanel->Activate(true);
  if (!wasBought) co_return false;
  // The flow is told not to subtract the price, so it is taken off here, and only after success.
  balance.SpendCredits(price);
  PlayerLogic::PlayerUpdate();
  result = Result::PurchaseSucessful;
  co_return true;
}

// The balance isn't updated here, because the server reports the new one.
RoutineOf<bool> RentalNoticeCommand::BuyAll() {
  result = Result::UnableToPurchase;
  if (!co_await CheckCredits(RentalRules::TotalsOf(rentalClubs).discountedPrice)) co_return false;

  ShowMessage("rentalNotice.PurchasingAll");
  // The order matters: PurchaseListedItems dereferences listedItems, which is sure to be filled
  // only when FetchListedItems returns true.
  const bool wasBought = co_await FetchListedItems() && co_await PurchaseListedItems();
  // Runs after a failure too, since some of the clubs may have been bought before it.
  PollGameServerEventsCommand::PollEventsImmediately();
  HideMessage();
  noticePanel->Activate(true);
  if (wasBought) result = Result::PurchaseSucessful;
  co_return wasBought;
}

// Skips clubs that are rented for coins, and clubs bought earlier, which are listed only to be equipped.
RoutineOf<bool> RentalNoticeCommand::PurchaseListedItems() {
  for (const auto& item : Items(*listedItems)) {
    // Purchase erases the club it has bought, so the search starts afresh for each item instead of
    // keeping an iterator.
    const auto club = std::ranges::find(rentalClubs, item->gameObjectId, RentalRules::CatalogueIdOf);
    if (club == rentalClubs.end() || item->IsCoinItem()) continue;
    if (!co_await Purchase(*club, ToText(item->id))) co_return false;
  }
  co_return true;
}

// Shows the balances if the player has too few credits.
RoutineOf<bool> RentalNoticeCommand::CheckCredits(std::int32_t price) {
  if (PlayerLogic::HasEnoughCredits(price)) co_return true;
  noticePanel->Activate(false);
  co_await Call(Own(PurchaseFlowCommand::CreateForShortBalance(nullptr, InAppSubPanel::Credits)));
  noticePanel->Activate(true);
  co_return false;
}

// The notice itself checks the balance and changes it.
static FeaturePurchase PurchaseRentalItem(const ItemWrapper& wanted) {
  // `wanted.item` must not be null, which Purchase tests beforehand. The callback captures just
  // the id, by value, so it doesn't depend on the reference to `wanted`.
  return {.request = OrderToKeep(wanted, std::nullopt),
          .whenShort = FeaturePurchase::WhenShort::SendsAnyway,
          .subtracts = false,
          .wasCarriedOut = Spending::HasBought(wanted.item, 0),
          .onPaid = [id = wanted.item->id] { PlayerLogic::AddOwnedItem(id); }};
}

// Once the flow has started, the panel is left hidden, and Buy or BuyAll shows it again. BuyAll
// does so once, after the whole series.
RoutineOf<bool> RentalNoticeCommand::Purchase(ClubItem club, std::string itemId) {
  const auto wanted = co_await FetchItem(itemId);
  if (!wanted || !wanted->item) co_return false;
  noticePanel->Activate(false);
  const auto flow = PurchaseFlowCommand::Create(this, PurchaseRentalItem(*wanted));
  flow->enableSaveAccountPrompt = false;
  co_await Call(flow);
  // Nothing has been marked or dropped yet, so the club stays in the notice and can be tried
  // again.
  if (flow->result != PurchaseFlowCommand::Result::Success) co_return false;
  RentalRules::MarkBought(club);
  noticePanel->FindEntry(club)->SetPurchased();
  Drop(club);
  co_return true;
}

RoutineOf<bool> RentalNoticeCommand::Equip(ClubItem club) {
  ShowMessage("rentalNotice.Equipping");
  const auto item = co_await FetchItem(RentalRules::CatalogueIdOf(club));
  co_return co_await AutoEquip(item ? AutoEquipCommand::Create(this, std::vector{item}) : nullptr);
}

RoutineOf<bool> RentalNoticeCommand::EquipAll() {
  ShowMessage("rentalNotice.EquippingAll");
  // A null command still hides the message and sets result to UnableToEquip.
  if (!co_await FetchListedItems()) co_return co_await AutoEquip(nullptr);
  // Filters a copy, because a rental may have run out since the list was loaded. With three items
  // of which one has run out, two are equipped, while listedItems keeps all three so that BuyAll
  // can still buy the third.
  Items usable = *listedItems;
  std::erase_if(usable, [](const auto& item) { return RentalRules::HasRunOut(item->gameObjectId); });
  co_return co_await AutoEquip(AutoEquipCommand::Create(this, usable));
}

// `command` is null if its items couldn't be loaded.
RoutineOf<bool> RentalNoticeCommand::AutoEquip(Ref<AutoEquipCommand> command) {
  const bool wasEquipped = command && (co_await Call(command))->result == AutoEquipCommand::Result::ItemEquipped;
  HideMessage();
  result = wasEquipped ? Result::EquipSuccessful : Result::UnableToEquip;
  co_return wasEquipped;
}

// Closes the notice if the bag can't be loaded, because no further action would work.
RoutineOf<bool> RentalNoticeCommand::Remove(std::vector<ClubItem> clubs) {
  ShowMessage("rentalNotice.Remove");
  const auto bag = co_await LoadBag(Ref<BaseCommand>(this), {.showProgress = false});
  if (!bag) {
    HideMessage();
    // Setting the member to null tells RunInternal that the panel is gone and that it must return
    // at once.
    std::exchange(noticePanel, nullptr)->Destroy();
    co_return false;
  }

  std::vector<std::string> ids;
  for (const ClubItem& club : clubs) ids.push_back(club.id);
  const auto save = BagSetup::Without(PlayerInventory(*bag), ids);
  const bool wasSaved = co_await Send(this, save, {.showProgress = false, .showFailureMessage = false});
  HideMessage();
  // Changed only once the server has accepted the bag, so a failed save leaves the equipped clubs
  // as they were.
  if (wasSaved) PlayerLogic::UpdatePlayerEquipped(*save);
  result = wasSaved ? Result::EquipSuccessful : Result::UnableToEquip;
  co_return wasSaved;
}

// The catalogue

static bool AskedForTooMany(const Request& request) { return FailedWith(request, ApiError::ZazUraz_IdListTooLong); }

RoutineOf<std::shared_ptr<ItemWrapper>> RentalNoticeCommand::FetchItem(std::string itemId) {
  const auto request = New<GetItemRequest>(itemId);
  co_return co_await Send(this, request, {.showProgress = false}) ? request->response : nullptr;
}

RoutineOf<bool> RentalNoticeCommand::FetchListedItems() {
  // A loaded list is used again as it is. A failed request leaves it unset, so the next press asks
  // anew.
  if (listedItems) co_return true;
  const auto request = New<GetMultiItemRequest>();
  for (const ClubItem& club : rentalClubs) request->gameItemIds.push_back(RentalRules::CatalogueIdOf(club));
  // The too-long list is kept out of the usual failure message, because the branch below explains
  // it in a dialog.
  if (co_await Send(
          this, request,
          {.showProgress = false, .allowAutoRetry = false, .shouldShowFailure = std::not_fn(AskedForTooMany)})) {
    listedItems = request->response->items;
  } else if (AskedForTooMany(*request)) {
    // Hidden before the dialog opens. The calling action hides it once more when it ends.
    HideMessage();
    co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, ZuzuStrings::purchaseGenericErrorHeader(),
                                                               StringTable::GetString("error.renTooManyItems"),
                                                               ZuzuStrings::panelCloseButtonText()));
  }
  co_return listedItems.has_value();
}

void RentalNoticeCommand::ShowMessage(std::string_view key) {
  if (!multiLoaderPanel) multiLoaderPanel = MultiLoader::Create(this);
  multiLoaderPanel->SetMessage(StringTable::GetString(key));
  multiLoaderPanel->Show();
}
// Needs an earlier ShowMessage, which creates the panel on first use.
void RentalNoticeCommand::HideMessage() { multiLoaderPanel->Hide(); }
