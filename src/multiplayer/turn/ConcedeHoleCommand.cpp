/*
 * Asks the player to confirm, sends the concession to the server as a turn and stores the outcome
 * in `result`. A refusal because no concessions are left is also remembered by game id, which
 * HasReachedMaximum compares with the active game. Cancelling and other failures leave `result` at
 * Back.
 */
#include "multiplayer/turn/ConcedeHoleCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/turn/ConcedePanels.h"
#include "net/api/multiplayer/ConcedeHoleRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"

namespace {
// In a team game, the opposing team's first member.
std::string FindOpponentUserId() {
  // Empty when no opposing team or no member is found; the same holds for a missing remote session
  // below.
  if (GameLogic::IsAlternateShot()) {
    const auto team = GameModeTeamLogic::FindOpponentTeamSessionByUserId(ClientSession::Instance().userId);
    return team && !team->teammateUserIds.empty() ? team->teammateUserIds.front() : "";
  }
  const auto opponent = GameLogic::FindRemoteSession();
  return opponent ? opponent->player->userId : "";
}

// Whether conceding this hole gives the opponent a lead greater than the number of holes left.
bool DecidesGame() {
  const GameSession& game = GameLogic::Game();
  const auto team = game.ActiveTeamSession();
  const int lead = team ? team->altShotScoreDifferential : GameLogic::ActiveSession().matchPlayScoreDifferential;
  // Conceding lowers the player's lead by one, so the opponent then leads by 1 - lead. On the 16th
  // of 18 holes (index 15) two holes remain: a lead of -2 gives 3 > 2 and decides the game, -1
  // gives 2 > 2 and does not.
  return 1 - lead > int(game.holeSessions.size()) - game.currentHoleIndex - 1;
}
}  // namespace

// Outlives the command and holds a single id, so a refusal in another game replaces it.
static ProcessWide<std::string> lastRefusingGameId;
bool ConcedeHoleCommand::HasReachedMaximum() {
  return GameLogic::HasGameSession() && *lastRefusingGameId == GameLogic::Game().gameId;
}

Routine ConcedeHoleCommand::RunInternal() {
  const auto panel = Own(CreateConcedeHolePanel());
  panel->Init(StringTable::GetExpandedString("GameMode.ConcedeHole"),
              StringTable::GetString(DecidesGame() ? "ConcedeHolePanel.LastHole" : "ConcedeHolePanel.Text"),
              StringTable::GetString("GameMode.Concede"));
  // Leaving by Back or the cancel button ends here with the default result.
  if (co_await panel->CreateClickListener()->NextOrBack() != panel->acceptButton->gameObject) co_return;
  if (!GameLogic::IsMatchPlay() && !GameLogic::IsAlternateShot()) co_return;
  panel->Destroy();

  const std::string gameId = GameLogic::Game().gameId;  // the game may end while the server is asked
  // The index counts from 0, the request's hole from 1.
  const auto request = New<ConcedeHoleRequest>(gameId, GameLogic::Game().currentHoleIndex + 1, FindOpponentUserId());
  // This one refusal is kept out of the failure display because the caller learns of it through
  // `result`.
  const SendOptions options{.message = StringTable::GetString("webrequest.concedehole"),
                            .shouldShowFailure = Except(ServerError::NoConcessionsLeft)};
  const auto order = co_await Call(SendTurnCommand::Create(this, request, options, SendTurnCommand::From::Menu));
  if (order->isAccepted) {
    result = Result::Concede;
  } else if (request->errorCode == ServerError::NoConcessionsLeft) {
    result = Result::ConcedeMaximumReached;
    *lastRefusingGameId = gameId;
  }
}
