/*
 * Asks whether to concede the opponent's putt, and repeats the question until there is a final
 * answer. RunInternal checks that conceding is possible, opens the panel and loops over the
 * clicks. Concede sends the turn and translates the outcome into a Result, where None keeps the
 * loop running. The panel and the order are fields, so that OnExit can clean up whatever exists
 * when the command ends.
 */
#include "multiplayer/turn/PlayRemoteShotConcedePuttCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/turn/ConcedePanels.h"
#include "net/api/multiplayer/ConcedePuttRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

namespace {
// In a team, only the player of the next stroke decides.
bool MayConcedePutt() {
  if (!GameLogic::HasGameSession() || GameLogic::IsLocalPlayerActive() || !GameLogic::IsOnGreen(false)) return false;
  return GameLogic::IsMatchPlay() || (GameLogic::IsAlternateShot() && GameModeTeamLogic::IsNextAltShotPlayer());
}

// The ball lies where putts can't be conceded, or the opponent has already putted.
bool IsTooEarlyOrLate(const Request& refused) {
  return FailedWith(refused, ServerError::PuttNotConcedable) || SendTurnCommand::MeansTurnIsOver(refused);
}
}  // namespace

Routine PlayRemoteShotConcedePuttCommand::RunInternal() {
  if (!MayConcedePutt()) {
    result = Result::InvalidDataOrType;
    co_return;
  }
  concedePanel = OwnPanel(this, CreateConcedePanel());
  const auto clicks = concedePanel->CreateClickListener();
  // The callback feeds in a click on the no button, so it ends in Declined by the same path as a
  // real click.
  concedePanel->Init(StringTable::GetExpandedString("Desktop.ConcedePutt?"), this,
                     [this, clicks = &*clicks] { clicks->FakeClick(concedePanel->noButton->gameObject); });
  // A yes that is refused with PuttNotConcedable makes Concede return None, so the loop waits for
  // the next click. Declined, Conceded and Error end it.
  while (result == Result::None) {
    co_await clicks;
    result = clicks->Pop() == concedePanel->yesButton->gameObject ? co_await Concede() : Result::Declined;
  }
}

// A concession that is too early or too late isn't an error, and can be repeated.
RoutineOf<PlayRemoteShotConcedePuttCommand::Result> PlayRemoteShotConcedePuttCommand::Concede() {
  const GameSession& game = GameLogic::Game();
  const auto request =
      New<ConcedePuttRequest>(game.gameId, game.currentHoleIndex + 1, GameLogic::Game().ActivePlayer()->userId);
  // The test is negated: a refusal that is too early or too late gives false here, and so isn't
  // shown as a failure.
  const SendOptions options{.message = StringTable::GetString("webrequest.concedeputt"),
                            .allowCancel = CancelFlags::AfterError,
                            .shouldShowFailure = std::not_fn(IsTooEarlyOrLate)};
  // Lives until the coroutine ends, so the question stays covered while the turn is being sent.
  const Covered question{concedePanel};
  order = SendTurnCommand::Create(this, request, options);
  co_await Call(order);
  if (order->isAccepted) co_return Result::Conceded;
  co_return IsTooEarlyOrLate(*request) ? Result::None : Result::Error;
}

void PlayRemoteShotConcedePuttCommand::OnExit() {
  PanelLogic::DestroyPanel(concedePanel);
  // Null if the player never answered yes.
  if (order) order->Destroy();  // the opponent has putted
}
