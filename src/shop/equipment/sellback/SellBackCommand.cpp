/*
 * Repeats load, choose, confirm and sell until loading or a sale request fails, or the header's
 * back button exits. `sellableItems` steers the loop: an inventory event or a finished sale
 * empties it, which ends a pending choice and makes the next round load the list again. The two
 * panels share `clicks`, which is replaced whenever one of them comes to the front, so the input
 * lock acts on the panel in use. The header's handlers run beside the loop, and `isChoosing` and
 * `showsCredits` confine the credits purchase to the choosing step.
 */
#include "shop/equipment/sellback/SellBackCommand.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/inventory/SellItemsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/sellback/SellBackConfirmationPanel.h"
#include "shop/equipment/sellback/SellBackPanel.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

Routine SellBackCommand::RunInternal() {
  CreateHandle();
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &SellBackCommand::OnEventReceived);
  // A list that is still valid is reused, so a cancelled confirmation returns to the choice
  // without a new request.
  while (sellableItems || co_await LoadSellableItems()) {
    const auto club = co_await ChooseItem();
    if (club && co_await Confirm(*club) && !co_await Sell(*club)) co_return;
  }
}

RoutineOf<bool> SellBackCommand::LoadSellableItems() {
  const auto request = New<GetSellableItemsRequest>(true);
  if (co_await Send(this, request, StringTable::GetString("webrequest.getSellBackItems")))
    sellableItems = request->response->items;
  // An empty list counts as loaded too; only a failed request leaves the optional unset.
  co_return sellableItems.has_value();
}

RoutineOf<std::optional<SellBackData>> SellBackCommand::ChooseItem() {
  if (!sellBackPanel) sellBackPanel = OwnPanel(this, CreateSellBackPanel());
  sellBackPanel->Hide(false);
  sellBackPanel->Init(*sellableItems);
  clicks = sellBackPanel->CreateClickListener();
  // While the credits flow is open the wait goes on, even if the list is emptied. Otherwise a
  // click or an emptied list ends it.
  isChoosing = true;
  while (showsCredits || (sellableItems && clicks->IsEmpty())) co_await NextFrame();
  isChoosing = false;
  sellBackPanel->Hide(true);
  // An emptied list wins over a click from the same frame, since that entry may no longer match
  // the inventory.
  if (!sellableItems) co_return std::nullopt;
  co_return clicks->Pop()->FindInParents<SellBackEntry>()->club;
}

RoutineOf<bool> SellBackCommand::Confirm(SellBackData club) {
  sellBackConfirmationPanel = OwnPanel(this, CreateSellBackConfirmationPanel());
  sellBackConfirmationPanel->Init(club);
  clicks = sellBackConfirmationPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Clears the member along with the panel, so OnExit doesn't destroy the same panel again.
  std::exchange(sellBackConfirmationPanel, nullptr)->Destroy();
  // Anything but the sell button, the back key included, counts as no.
  co_return clicked->name == "Button_Sell_Item";
}

// Returns whether the screen stays open.
RoutineOf<bool> SellBackCommand::Sell(SellBackData club) {
  const auto request = New<SellItemsRequest>(std::vector{club.itemId});
  if (!co_await Send(this, request,
                     {.message = Format(StringTable::GetString("webrequest.selling"), {club.itemName}),
                      .wasCarriedOut = [id = club.itemId] { return !PlayerLogic::OwnedByPlayer(id); }})) {
    co_return false;
  }
  PollGameServerEventsCommand::PollEventsImmediately();  // The new balance comes as an event.
  // A missing response counts as sold, just like an amount other than 0.
  if (request->response && request->response->amount == 0) {
    co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::purchaseGenericErrorHeader(),
                                             StringTable::GetString("sellItemAlreadySold")));
  } else {
    result = Result::ItemSold;
  }
  // Done for an amount of 0 as well, because that club is already gone.
  PlayerLogic::RemoveOwnedByPlayer(club.itemId);
  sellableItems.reset();
  co_return true;
}

void SellBackCommand::OnEventReceived(const BaseEvent& event) {
  if (event.As<InventoryChangedEvent>()) sellableItems.reset();
}

void SellBackCommand::CreateHandle() {
  navHandle = HeaderCommand::TemplateHardCurrencyOnly();
  navHandle->Init("Header.SellEquipment", HeaderMode::Sub, ColorLogic::ProfileHeader);
  navHandle->onBackButton.Add(this, [this] { Exit(); });
  navHandle->onHardCurrency.Add(this, [this] { StartRoutine(ShowCredits()); });
  HeaderEntry::Show(this, navHandle);
}

Routine SellBackCommand::ShowCredits() {
  // The exchange tests and sets the flag in one step, so a second tap can't open a second purchase
  // flow.
  if (!isChoosing || std::exchange(showsCredits, true)) co_return;
  const Covered below{sellBackPanel};
  co_await Call(PurchaseFlowCommand::CreateForBalances(this, InAppSubPanel::Credits));
  showsCredits = false;
}

void SellBackCommand::SetLockInputInternal(bool isLocked) {
  // There is no listener until the first list has been loaded.
  if (clicks) clicks->EnableAllColliders(!isLocked);
}

void SellBackCommand::OnExit() {
  HeaderEntry::Remove(navHandle);
  PanelLogic::DestroyPanel(sellBackPanel);
  PanelLogic::DestroyPanel(sellBackConfirmationPanel);
}
