#include "social/gifts/GiftMessageCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/social/DeleteMessageOtherRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/catalogue/PassItem.h"
#include "social/gifts/GiftReceivedPanel.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

// A copy, since a profile that arrives during a wait may add to the session's list.
static std::vector<OtherMessage> WaitingGifts() { return ClientSession::Instance().messages; }

Routine GiftMessageCommand::RunInternal() {
  for (const OtherMessage& gift : WaitingGifts()) {
    co_await LoadGiver(gift.UserId());
    co_await LoadItem(gift.Code());
  }
  ShowGifts();

  for (;;) {
    const auto clicks = giftPanel->CreateClickListener();
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    const OtherMessage* gift = giftPanel->FindMessage(clicked);
    if (gift && clicked->name == "GiftBackButton") {
      co_await Regift(*gift);
    } else if (gift) {
      if (co_await Dismiss(gift->messageId) && !giftPanel->HasEntries()) co_return;
    } else if (clicked->name == "ButtonCloseAll") {
      if (co_await DismissAll()) co_return;
    } else {
      co_return;
    }
  }
}

Routine GiftMessageCommand::LoadGiver(std::string userId) {
  if (userId.empty() || userData.contains(userId)) co_return;
  const auto request = New<GetMiniProfileRequest>(userId);
  if (co_await Send(this, request, inSilence)) userData.emplace(userId, *request->response);
}

Routine GiftMessageCommand::LoadItem(std::string code) {
  if (code.empty() || itemData.contains(code)) co_return;
  const auto request = New<GetItemRequest>(code);
  if (co_await Send(this, request, {.showFailureMessage = false}) && request->response->item) {
    itemData.emplace(code, request->response->item);
  }
}

void GiftMessageCommand::ShowGifts() {
  giftPanel = OwnPanel(this, CreateGiftReceivedPanel());
  for (const OtherMessage& gift : WaitingGifts()) {
    const auto giver = userData.find(gift.UserId());
    const auto item = itemData.find(gift.Code());
    if (giver != userData.end() && item != itemData.end())
      giftPanel->AddMessageEntry(gift, giver->second, *item->second);
  }
}

RoutineOf<bool> GiftMessageCommand::Dismiss(std::string messageId) {
  const bool isAnswered =
      co_await Send(this, New<DeleteMessageOtherRequest>(messageId),
                    {.message = StringTable::GetExpandedString("gift.markasread"), .showFailureMessage = false});
  if (!isAnswered) co_return false;

  std::erase_if(ClientSession::Instance().messages, [&](const auto& gift) { return gift.messageId == messageId; });
  co_await giftPanel->RemoveMessageEntry(messageId);
  co_await giftPanel->Refresh();
  co_return true;
}

RoutineOf<bool> GiftMessageCommand::DismissAll() {
  for (const OtherMessage& gift : WaitingGifts()) {
    if (!co_await Dismiss(gift.messageId)) co_return false;
  }
  co_return true;
}

Routine GiftMessageCommand::Regift(OtherMessage gift) {
  const auto request = New<GetProfileRequest>(gift.UserId());
  const std::string progress = StringTable::GetExpandedString("webrequest.playerdata");
  if (!co_await Send(this, request, progress)) co_return;
  const auto giver = PlayerLogic::CreatePlayerFromProfile(*request, /*isLocalPlayer=*/false);

  const auto gifting = MPGiftingCommand::Create(this);
  if (gift.Code().find(ZazUrazLogic::ticketItemId) != std::string::npos) {
    gifting->mode = MPGiftingCommand::DisplayMode::IndividualPass;
  } else {
    gifting->mode = MPGiftingCommand::DisplayMode::Item;
    gifting->gameItemId = gift.Code();
  }
  gifting->showError = true;
  gifting->player = {giver->username, giver->userId, giver->imageUrl};
  co_await Call(gifting);
}
