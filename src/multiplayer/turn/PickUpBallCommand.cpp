/*
 * Asks for confirmation in a panel, sends the pick-up as a turn and applies the server's reply to
 * the local game. Every early exit leaves the result at Back, so PickedUp means that the server
 * accepted the turn and its data was handled.
 */
#include "multiplayer/turn/PickUpBallCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/turn/PickUpBallConfirmationPanel.h"
#include "net/api/multiplayer/PickUpBallRequest.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "ui/ClickListener.h"

PANEL(CreatePickUpBallConfirmationPanel, PickUpBallConfirmationPanel, "Desktop/PickUpBallConfirmationPanel", BaseWidth)

Ref<ClickListener> PickUpBallConfirmationPanel::CreateClickListener() const {
  return ListenTo(Ref<Button>(cancelButton->button), Ref<Button>(acceptButton->button));
}

Routine PickUpBallCommand::RunInternal() {
  const auto panel = Own(CreatePickUpBallConfirmationPanel());
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  // The session can end while the panel waits for a click, so it is tested here, before Game() is
  // used.
  if (clicked != panel->acceptButton->gameObject || !GameLogic::HasGameSession()) co_return;
  panel->Destroy();

  const GameSession& game = GameLogic::Game();
  // The index counts from zero but the request takes a number from one: index 0 is sent as hole 1.
  const auto request = New<PickUpBallRequest>(game.gameId, game.currentHoleIndex + 1);
  const SendOptions options{.message = StringTable::GetExpandedString("webrequest.skins.pickUpBall"),
                            .allowCancel = CancelFlags::AfterError};
  const auto order = co_await Call(SendTurnCommand::Create(this, request, options, SendTurnCommand::From::Menu));
  if (!order->isAccepted) co_return;
  GameLogic::HandlePickUpBallData(request->response->data);
  result = Result::PickedUp;
}
