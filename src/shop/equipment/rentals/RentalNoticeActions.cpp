/*
 * Carries out the buttons of the rental notice: buying, equipping or removing one club or all of
 * them. A purchase checks the credits, fetches the catalogue item, runs the purchase flow and
 * drops the club from rentalClubs. Buying all and equipping all share listedItems, which is
 * fetched once and keeps bought clubs, so they can still be equipped. The panel is hidden during a
 * purchase and has to be activated again afterwards. Outcomes are left in result, which the
 * command's main loop reads when the notice closes.
 */
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "engine/data/Format.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetMultiItemRequest.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/store/ApiError.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/inventory/AutoEquipCommand.h"
#include "shop/equipment/inventory/PlayerInventory.h"
#include "shop/equipment/rentals/RentalNoticeCommand.h"
#include "shop/equipment/rentals/RentalNoticePanel.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

static bool Succeeded(const Ref<ExecuteRequestCommand>& runner) {
  return runner->result == ExecuteRequestCommand::Result::Success;
}
// The cast isn't checked at run time, so pass only requests that derive from ZazUrazRequest.
static bool AskedForTooMany(const Request& request) {
  return static_cast<const ZazUrazRequest&>(request).apiErrorCode == ApiError::ZazUraz_IdListTooLong;
}

RoutineOf<bool> RentalNoticeCommand::Buy(ClubItem club) {
  const std::int32_t price = PurchaseFlowLogic::GetRentalClubPrice(club);
  // Set before the first await, so that each early return below already reports a failure.
  result = Result::UnableToPurchase;
  if (!co_await CheckCredits(price)) co_return false;

  ShowMessage("rentalNotice.Purchasing");
  const auto balance = BalanceMark::Now();
  const bool wasBought = co_await Purchase(club, RentalRules::CatalogueIdOf(club));
  HideMessage();
  // Purchase hides the panel and doesn't show it again, so this runs after success and failure
  // alike.
  noticePanel->Activate(true);
  if (!wasBought) co_return false;
  balance.SpendCredits(price);
  PlayerLogic::PlayerUpdate();
  result = Result::PurchaseSucessful;
  co_return true;
}

// The server reports the balance that is left.
RoutineOf<bool> RentalNoticeCommand::BuyAll() {
  result = Result::UnableToPurchase;
  if (!co_await CheckCredits(RentalRules::TotalsOf(rentalClubs).discountedPrice)) co_return false;

  ShowMessage("rentalNotice.PurchasingAll");
  const bool wasBought = co_await FetchListedItems() && co_await PurchaseListedItems();
  PollGameServerEventsCommand::PollEventsImmediately();
  HideMessage();
  noticePanel->Activate(true);
  if (wasBought) result = Result::PurchaseSucessful;
  co_return wasBought;
}

// Credits don't buy a club that is rented for coins. What an earlier press has bought stays among the items only to be
// equipped.
RoutineOf<bool> RentalNoticeCommand::PurchaseListedItems() {
  for (const auto& item : Items(*listedItems)) {
    // Looked up anew for each item, because Purchase erases from rentalClubs and an iterator from
    // an earlier round would no longer be valid.
    const auto club = std::ranges::find(rentalClubs, item->gameObjectId, RentalRules::CatalogueIdOf);
    if (club == rentalClubs.end() || item->IsCoinItem()) continue;
    // Stops at the first failure, but earlier purchases stand. If the second of three clubs fails,
    // the first is already dropped from rentalClubs, and another press tries only the other two.
    if (!co_await Purchase(*club, ToText(item->id))) co_return false;
  }
  co_return true;
}

// Who has too few is shown their balances.
RoutineOf<bool> RentalNoticeCommand::CheckCredits(std::int32_t price) {
  if (PlayerLogic::HasEnoughCredits(price)) co_return true;
  noticePanel->Activate(false);
  co_await Call(Own(PurchaseFlowCommand::CreateForBalances(nullptr, InAppSubPanel::Credits)));
  noticePanel->Activate(true);
  co_return false;
}

// Takes the club by value, because PurchaseListedItems passes an element of rentalClubs, and Drop
// erases that element while the club is still in use.
RoutineOf<bool> RentalNoticeCommand::Purchase(ClubItem club, std::string itemId) {
  const auto item = co_await FetchItem(itemId);
  if (!item) co_return false;
  *ZazUrazLogic::purchaseItem = item;
  noticePanel->Activate(false);
  const auto flow = PurchaseFlowCommand::Create(this);
  flow->enableSaveAccountPrompt = false;
  co_await Call(flow);
  // When the answer got lost, the flow has asked the server what the player owns now.
  if (flow->result != PurchaseFlowCommand::Result::Success && RentalRules::IsRented(club)) co_return false;
  RentalRules::MarkBought(club);
  noticePanel->FindEntry(club)->SetPurchased();
  Drop(club);
  co_return true;
}

RoutineOf<bool> RentalNoticeCommand::Equip(ClubItem club) {
  ShowMessage("rentalNotice.Equipping");
  const auto item = co_await FetchItem(RentalRules::CatalogueIdOf(club));
  // Goes through AutoEquip even without an item, so that the message is hidden and result is set
  // in one place.
  co_return co_await AutoEquip(item ? AutoEquipCommand::Create(this, std::vector{item}) : nullptr);
}

RoutineOf<bool> RentalNoticeCommand::EquipAll() {
  ShowMessage("rentalNotice.EquippingAll");
  const bool hasItems = co_await FetchListedItems();
  co_return co_await AutoEquip(hasItems ? AutoEquipCommand::Create(this, *listedItems) : nullptr);
}

// There is no command when its items couldn't be fetched.
RoutineOf<bool> RentalNoticeCommand::AutoEquip(Ref<AutoEquipCommand> command) {
  const bool wasEquipped = command && (co_await Call(command))->result == AutoEquipCommand::Result::ItemEquipped;
  HideMessage();
  result = wasEquipped ? Result::EquipSuccessful : Result::UnableToEquip;
  co_return wasEquipped;
}

// Without knowing what is in the bag, the notice can do nothing more and closes at once.
RoutineOf<bool> RentalNoticeCommand::Remove(std::vector<ClubItem> clubs) {
  ShowMessage("rentalNotice.Remove");
  const auto inventory = New<GetInventoryRequest>();
  if (!Succeeded(co_await Call(WithoutOverlay(inventory)))) {
    HideMessage();
    // Clears the member before destroying the panel. RunInternal tests it after each click and
    // returns when it is null, without touching the panel again.
    std::exchange(noticePanel, nullptr)->Destroy();
    co_return false;
  }
  // Stored before the save, so the player's state holds the fresh inventory even if saving the bag
  // fails.
  PlayerLogic::UpdatePlayerInventory(*inventory->response);

  std::vector<std::string> ids;
  for (const ClubItem& club : clubs) ids.push_back(club.id);
  // Clubs are taken out by their own ids, whereas buying and equipping look them up by catalogue
  // id.
  const auto save = BagSetup::Without(PlayerInventory(*inventory->response), ids);
  const auto runner = WithoutOverlay(save);
  // The failure is told through result instead: after UnableToEquip, RunInternal opens the
  // equipment screen.
  runner->showFailureMessage = false;
  const bool wasSaved = Succeeded(co_await Call(runner));
  HideMessage();
  if (wasSaved) PlayerLogic::UpdatePlayerEquipped(*save);
  result = wasSaved ? Result::EquipSuccessful : Result::UnableToEquip;
  co_return wasSaved;
}

// Gives null when the request fails, so callers must test the item before they use it.
RoutineOf<std::shared_ptr<ItemWrapper>> RentalNoticeCommand::FetchItem(std::string itemId) {
  const auto request = New<GetItemRequest>(itemId);
  co_return Succeeded(co_await Call(WithoutOverlay(request))) ? request->response : nullptr;
}

RoutineOf<bool> RentalNoticeCommand::FetchListedItems() {
  // Once loaded, the list isn't fetched again, even though rentalClubs shrinks. After a failure it
  // stays empty, and the next press sends a new request.
  if (listedItems) co_return true;
  const auto request = New<GetMultiItemRequest>();
  for (const ClubItem& club : rentalClubs) request->gameItemIds.push_back(RentalRules::CatalogueIdOf(club));
  const auto runner = WithoutOverlay(request);
  runner->allowAutoRetry = false;
  // True for each failure except a list that is too long, which gets its own dialog below instead
  // of the usual message.
  runner->shouldShowFailure = std::not_fn(AskedForTooMany);
  if (Succeeded(co_await Call(runner))) {
    listedItems = request->response->items;
  } else if (AskedForTooMany(*request)) {
    HideMessage();
    co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, ZuzuStrings::purchaseGenericErrorHeader(),
                                                               StringTable::GetString("error.renTooManyItems"),
                                                               ZuzuStrings::panelCloseButtonText()));
  }
  co_return listedItems.has_value();
}

// The notice shows one message for all the requests of an action.
Ref<ExecuteRequestCommand> RentalNoticeCommand::WithoutOverlay(const Ref<Request>& request) {
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  return runner;
}

// Creates the loader on first use. HideMessage uses it without a test, so a ShowMessage must have
// come before.
void RentalNoticeCommand::ShowMessage(std::string_view key) {
  if (!multiLoaderPanel) multiLoaderPanel = MultiLoader::Create();
  multiLoaderPanel->SetMessage(StringTable::GetString(key));
  multiLoaderPanel->Show();
}
void RentalNoticeCommand::HideMessage() { multiLoaderPanel->Hide(); }
