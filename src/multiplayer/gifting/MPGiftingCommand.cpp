/*
 * Runs the gifting of one item, from choosing it to paying for it. RunInternal works out the item
 * id from the mode, counts the receivers if a club gets passes, looks up how the item is sold, and
 * then hands the result to Offer. Offer shows the panel and turns each click into a price and a
 * key in giftingAction, which Purchase and PurchaseGiftForRemotePlayer read. A step that finds
 * nothing to give ends the command before the panel opens.
 */
#include "multiplayer/gifting/MPGiftingCommand.h"

#include <algorithm>

#include "clubs/passes/ClubPurchase.h"
#include "core/config/MobileConfigRepository.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "multiplayer/gifting/MPGiftingPanel.h"
#include "net/api/catalogue/GetItemGroupParentRequest.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/PassItem.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetExpandedString;
using StringTable::GetString;

// The store's keys for the number of passes.
static constexpr const char* singlePassKey = "1 pass";
static constexpr const char* fivePassesKey = "5 passes";

Routine MPGiftingCommand::RunInternal() {
  // Indexed by mode, so the order must match DisplayMode; a new mode needs an entry here too.
  static constexpr const char* names[] = {"BALL", "PASS", "INDIVISUALPASS", "ITEM"};
  ErrorTrackingManager::LeaveBreadcrumb(std::string("MPGiftingCommand ") + names[int(mode)]);

  // Must come first: it fills gameItemId, which is checked below and used by FindGift.
  ChooseGift();
  if (mode == DisplayMode::Pass) {
    activePlayers = co_await CountActiveMembers();
    // Zero also stands for a failed count. Going on would offer a gift for nobody at a total of 0
    // credits.
    if (activePlayers == 0) co_return;
  }
  ErrorTrackingManager::LeaveBreadcrumb("Game Item id " + gameItemId);
  if (gameItemId.empty()) co_return;
  if (const auto gift = co_await FindGift()) co_await Offer(*gift);
}

// Item mode keeps the gameItemId that the caller set. Both pass modes replace it with the ticket's
// id, and Ball mode looks it up by recipient.
void MPGiftingCommand::ChooseGift() {
  if (mode == DisplayMode::Pass || mode == DisplayMode::IndividualPass) gameItemId = ZazUrazLogic::ticketItemId;
  if (mode != DisplayMode::Ball) return;
  // Has to happen before the search below, which goes by the recipient's user id. Offer and the
  // gift request use this recipient as well.
  if (player.userId.empty()) {
    const Player& opponent = GameLogic::RemoteMultiplayerFor2GameMatch();
    player = {opponent.username, opponent.userId, opponent.DisplayImageUrl()};
  }
  ErrorTrackingManager::BreadCrumbAssert(!playerEquippedBalls.empty(), "MPGiftingCommand",
                                         "playerEquippedBalls == null");
  // If the recipient isn't in the list, gameItemId stays as it was. When the caller left it empty,
  // RunInternal then ends without opening the panel.
  const auto ball = std::ranges::find(playerEquippedBalls, player.userId, &PlayerEquippedBall::userId);
  if (ball != playerEquippedBalls.end()) gameItemId = ball->ballId;
}

// Keeps two cases apart: a count below 1 is explained to the player, while a missing count returns
// 0 without a message from here. The result is never negative, so the caller only has to test for
// 0.
RoutineOf<std::int32_t> MPGiftingCommand::CountActiveMembers() {
  const auto receivers = co_await CountPassReceivers(Ref<BaseCommand>(this), club);
  if (receivers && *receivers < 1) {
    co_await Tell(StringTable::GetFormattedString("gift.noactiveplayers", ToText(hoursOfPassReceivers)));
  }
  co_return std::max(receivers.value_or(0), 0);
}

// Some items are sold as part of a group, under the group's id.
RoutineOf<std::optional<MPGiftingCommand::Gift>> MPGiftingCommand::FindGift() {
  // Asks for the group first, because the answer decides which id the second request needs and
  // whose price and flags count.
  const auto groupRequest = New<GetItemGroupParentRequest>(gameItemId);
  // Not finding a group is a normal answer: the item is then sold by itself. That one error is
  // therefore left out of the failure message.
  const SendOptions options{.message = GetExpandedString("gift.requestmessage2"),
                            .shouldShowFailure = Except(ApiError::ZazUraz_ItemNotFound)};
  const bool isInGroup = co_await Send(this, groupRequest, options) && groupRequest->response;
  // After another error it is unknown whether the item belongs to a group, so the search stops
  // instead of treating it as a single item.
  if (!isInGroup && groupRequest->apiErrorCode != ApiError::ZazUraz_ItemNotFound) co_return std::nullopt;

  const auto request = New<GetItemRequest>(isInGroup ? groupRequest->response->gameObjectId : gameItemId);
  const SendOptions quietly{.message = GetExpandedString("gift.requestmessage1"), .showFailureMessage = false};
  if (!co_await Send(this, request, quietly) || !request->response->item) co_return std::nullopt;

  std::optional<Gift> gift;
  // The group if there is one, otherwise the item. Its id goes into the order, and its flags
  // decide whether the gift is for sale. It refers into the responses, so the requests must
  // outlive it.
  const Item& sold = isInGroup ? *groupRequest->response : *request->response->item;
  if (isInGroup) {
    const auto& options = request->response->itemGroupItems;
    // The group lists several items, each with its own price and key. The wanted one is matched by
    // the original gameItemId, not by the group's id that was just requested.
    const auto option = std::ranges::find_if(
        options, [this](const ItemGroupItem& one) { return one.item && one.item->gameObjectId == gameItemId; });
    if (option != options.end()) gift = Gift{option->item, option->price, sold.id, option->itemGroupKey};
  } else {
    gift = Gift{request->response->item, sold.price, sold.id, ""};
  }
  // For an item in a group, the flags tested are those of the group. A gift is also absent here if
  // the group doesn't list the item.
  if (gift && sold.isEnabled && !sold.isHidden) co_return gift;
  if (showError) co_await Tell(GetString("gift.notsentbody"));
  co_return std::nullopt;
}

// Stays in the loop after a purchase, whether it succeeded or not, so the player can try again.
// The close button and the back key are the ways out.
Routine MPGiftingCommand::Offer(Gift gift) {
  giftingPanel = OwnPanel(this, CreateMPGiftingPanel());
  // Must precede Init, which multiplies the price by the number of players stored here.
  if (club) giftingPanel->SetClub(*club, activePlayers);
  if (!player.userId.empty()) giftingPanel->SetPlayer(player);
  giftingPanel->Init(*gift.item, gift.price, mode);
  // Starts from a fresh action, so quantity is 1 and the price is 0 until a button is clicked.
  giftingAction = {.giftType = mode, .itemId = gift.id, .groupItemId = gift.groupKey, .userName = player.username};

  const auto& prices = MobileConfigRepository::Vars().settings;
  const auto clicks = giftingPanel->CreateClickListener();
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "Button_Close" || clicked == ApplicationEventManager::AndroidBackKeyName) co_return;
    if (clicked == "Button_Gift_Member_1") {
      giftingAction.totalPrice = prices.singlePassPrice;
      // Replaces the key found by FindGift, since the number of passes is chosen by this key and
      // not by quantity: five passes are still a quantity of 1.
      giftingAction.groupItemId = singlePassKey;
    } else if (clicked == "Button_Gift_Member_2") {
      giftingAction.totalPrice = prices.groupPassPrice;
      giftingAction.groupItemId = fivePassesKey;
    } else if (mode == DisplayMode::Pass) {
      // One pass for each active member: 12 members at 50 credits make 600. The panel computes the
      // price it shows in the same way, so change both together.
      giftingAction.totalPrice = activePlayers * gift.price;
      giftingAction.groupItemId = singlePassKey;
    } else {
      // The group key from FindGift stays in place here.
      giftingAction.totalPrice = gift.price;
    }
    co_await Purchase();
  }
}

// Expects Offer to have filled giftingAction for the clicked button. Success changes the panel,
// and a lack of credits leads to a message of its own.
Routine MPGiftingCommand::Purchase() {
  // Lives until the end of the method, so it spans the short balance message as well as the
  // purchase.
  const Covered below{giftingPanel};
  purchaseFlowCommand = PurchaseFlowCommand::Create(this, PurchaseGiftForRemotePlayer());
  co_await purchaseFlowCommand->RunAndWait();
  // Empties the member before the flow is destroyed, so that a later suspend or resume isn't
  // passed to a finished purchase. The local reference is still needed for the result.
  const auto flow = std::exchange(purchaseFlowCommand, nullptr);
  flow->Destroy();
  if (flow->result == PurchaseFlowCommand::Result::Success) giftingPanel->SetPostPurchaseDisplay();
  if (flow->reason == PurchaseFlowCommand::FailureReason::Credits) {
    co_await ShortBalance::Tell(Ref<BaseCommand>(this), false);
  }
}

FeaturePurchase MPGiftingCommand::PurchaseGiftForRemotePlayer() const {
  // Passes for a club need no recipient name or item id, just the key and the total.
  if (mode == DisplayMode::Pass) return PassesForClub(giftingAction.groupItemId, giftingAction.totalPrice);
  const auto request = New<GiftItemRequest>(giftingAction.itemId, giftingAction.userName);
  request->quantity = giftingAction.quantity;
  // The group key is set only for an item that has one; an item sold by itself leaves the field
  // untouched.
  if (!giftingAction.groupItemId.empty()) request->groupKey = giftingAction.groupItemId;
  return {.request = request, .progressText = GetString("gift.giftingitem"), .price = giftingAction.totalPrice};
}

Routine MPGiftingCommand::Tell(std::string message) {
  co_await Call(
      ConfirmDialogCommand::CreateWithSingleButton(this, GetString("gift.notsent"), message, GetString("continueTxt")));
}

// The purchase is a child command that has to pause and continue with this one. The member is set
// only while Purchase waits for it.
void MPGiftingCommand::OnSuspend() { SuspendMany({purchaseFlowCommand}); }
void MPGiftingCommand::OnResume() { ResumeMany({purchaseFlowCommand}); }
