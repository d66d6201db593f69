#include "multiplayer/turn/PickUpBallCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/turn/PickUpBallConfirmationPanel.h"
#include "net/api/multiplayer/PickUpBallRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "play/shot/AskUntilAnswered.h"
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
  const auto clicks = panel->CreateClickListener();
  co_await clicks;
  if (clicks->Pop() != panel->acceptButton->gameObject || !GameLogic::HasGameSession()) co_return;

  const GameSession& game = GameLogic::Game();
  const auto request = New<PickUpBallRequest>(game.gameId, game.currentHoleIndex + 1);
  const SendOptions options{.message = StringTable::GetExpandedString("webrequest.skins.pickUpBall"),
                            .allowCancel = CancelFlags::AfterError,
                            .shouldShowFailure = IsRefused};
  if (!co_await Send(this, request, options) && !co_await AskUntilAnswered(Ref<BaseCommand>(this), request)) co_return;
  GameLogic::HandlePickUpBallData(request->response->data);
  result = Result::PickedUp;
}
