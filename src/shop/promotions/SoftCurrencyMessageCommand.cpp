/*
 * Shows the weekly result from the player's softCurrencyMessage and reports it to the server as
 * read. RunInternal owns the panel and the clicks; MarkMessageAsRead sends the request and, on
 * success, clears the message and credits the prize. A failed collection can be repeated from the
 * same panel.
 */
#include "shop/promotions/SoftCurrencyMessageCommand.h"

#include "core/strings/StringTable.h"
#include "events/coins/WeeklyResultPanel.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

static bool ContainsAward(const SoftCurrencyMessage& message) { return message.coins > 0 || !message.rental.empty(); }

Routine SoftCurrencyMessageCommand::RunInternal() {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || !player->softCurrencyMessage) co_return;
  // A copy, because MarkMessageAsRead resets the player's message while the panel and a retry
  // still need it.
  const SoftCurrencyMessage message = *player->softCurrencyMessage;
  player->currentWeeklyDivision = message.division;
  // Without a previous division in the message, the player keeps the known one.
  player->previousWeeklyDivision = message.previousDivision.value_or(player->previousWeeklyDivision);

  displayPanel = OwnPanel(this, CreateWeeklyResultPanel());
  displayPanel->Init(message, ContainsAward(message));
  const auto clicks = displayPanel->CreateClickListener();
  co_await clicks;
  const bool isCollecting = clicks->Pop()->name == "Button_Collect";
  // Closing the panel also marks the message as read; only a failed collection leads to retries.
  bool isRead = co_await MarkMessageAsRead(message);
  // If the prize wasn't collected, the player can retry now or at the next visit.
  while (isCollecting && !isRead) {
    displayPanel->OfferToClose();
    co_await clicks;
    // Leaves the message in place, as it is reset only after a successful request.
    if (clicks->Pop()->name == "Button_Close") break;
    isRead = co_await MarkMessageAsRead(message);
  }
  displayPanel->Destroy();
}

RoutineOf<bool> SoftCurrencyMessageCommand::MarkMessageAsRead(SoftCurrencyMessage message) {
  // Taken before the request, so that it marks the balance before the prize.
  const auto balance = BalanceMark::Now();
  const auto request = New<MarkMessageAsReadRequest>();
  request->messageType = MarkMessageAsReadRequest::MessageType::SoftCurrency;
  request->messageId = message.messageId;
  request->doNotShow = true;
  const std::string progress = ContainsAward(message) ? StringTable::GetString("webrequest.collectweeklyprize") : "";
  if (!co_await Send(this, request, {.message = progress, .allowCancel = CancelFlags::AfterError})) co_return false;

  PlayerLogic::CurrentPlayer()->softCurrencyMessage.reset();
  // Without an award there is nothing to credit or show, so the panel closes without the pause
  // below.
  if (!ContainsAward(message)) co_return true;
  balance.AddCoins(message.coins);
  if (message.coins > 0) EventLogic::LogCoinsEvent("EndOfWeekCoinsRewarded", "EndOfWeek", "", message.coins);
  // Coins are added locally, but a rental needs the bag from the server.
  if (!message.rental.empty()) co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Bag);
  displayPanel->ShowAward();
  // Leaves the award visible for five seconds, since the caller destroys the panel right after.
  co_await Seconds(5);
  co_return true;
}
