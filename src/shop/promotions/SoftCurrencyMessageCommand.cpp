#include "shop/promotions/SoftCurrencyMessageCommand.h"

#include "events/coins/WeeklyResultPanel.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "services/EventLogic.h"
#include "shop/equipment/inventory/InventoryCalls.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"

static bool ContainsAward(const SoftCurrencyMessage& message) { return message.coins > 0 || !message.rental.empty(); }

Routine SoftCurrencyMessageCommand::RunInternal() {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || !player->softCurrencyMessage) co_return;
  const SoftCurrencyMessage message = *player->softCurrencyMessage;
  player->currentWeeklyDivision = message.division;
  player->previousWeeklyDivision = message.previousDivision.value_or(player->previousWeeklyDivision);

  displayPanel = Own(CreateWeeklyResultPanel());
  displayPanel->Init(message, ContainsAward(message));
  const auto clicks = displayPanel->CreateClickListener();
  for (bool isClosed = false; !isClosed;) {
    co_await clicks;
    isClosed = clicks->Pop()->name == "Button_Close";
    co_await MarkMessageAsRead(message);
    isClosed |= messageRead;  // coins that the server didn't confirm can be collected again
  }
  displayPanel->Destroy();
}
void SoftCurrencyMessageCommand::OnSuspend() {
  if (displayPanel) displayPanel->Hide(true);
}
void SoftCurrencyMessageCommand::OnResume() {
  if (displayPanel) displayPanel->Hide(false);
}

Routine SoftCurrencyMessageCommand::MarkMessageAsRead(SoftCurrencyMessage message) {
  const auto balance = BalanceMark::Now();
  const auto request = New<MarkMessageAsReadRequest>();
  request->messageType = MarkMessageAsReadRequest::MessageType::SoftCurrency;
  request->messageId = message.messageId;
  request->doNotShow = true;
  const auto runner = ExecuteRequestCommand::Create(this, request, ContainsAward(message) ? "Collecting prize..." : "");
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;

  messageRead = true;
  PlayerLogic::CurrentPlayer()->softCurrencyMessage.reset();
  if (!ContainsAward(message)) co_return;
  balance.AddCoins(message.coins);
  if (message.coins > 0) EventLogic::LogCoinsEvent("EndOfWeekCoinsRewarded", "EndOfWeek", "", message.coins);
  if (!message.rental.empty()) co_await InventoryCalls::Refresh(Ref<BaseCommand>(this));
  displayPanel->ShowAward();
  co_await Seconds(5);
}
