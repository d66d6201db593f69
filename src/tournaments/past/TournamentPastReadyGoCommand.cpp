/*
 * Supplies loading and results for two kinds of list, ready-go and bracket tournaments. Both
 * requests carry the days and the entered-only choice, so nothing is filtered here. One kind opens
 * a leaderboard, the other a bracket.
 */
#include "tournaments/past/TournamentPastReadyGoCommand.h"

#include "net/api/tournaments/GetPastBracketTournamentsSimpleRequest.h"
#include "net/api/tournaments/GetPastReadyGoTournamentsRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/boards/TournamentLeaderboardCommand.h"
#include "tournaments/brackets/BracketsCommand.h"

using ListOrNone = RoutineOf<std::optional<std::vector<std::shared_ptr<BaseTournamentData>>>>;

ListOrNone TournamentPastReadyGoCommand::Load(DateRangeFilter days, bool onlyEntered) {
  const auto request = New<GetPastReadyGoTournamentsRequest>(PlayerLogic::CurrentPlayer()->csUserId, days, onlyEntered);
  // A failed request gives nullopt, which ends the page. An empty list counts as success and
  // brings up the panel's notice instead.
  if (!co_await Send(this, request, WhileLoading())) co_return std::nullopt;
  const auto& found = request->response->readyGoTournamentData;
  co_return Tournaments(found.begin(), found.end());
}

Routine TournamentPastReadyGoCommand::ShowResults(Tournament ended) {
  const auto board = TournamentLeaderboardCommand::Create(this);
  board->selectedTournament = ended;
  // The tier is the tournament's, not the player's. The cast throws std::bad_cast for another
  // type, so Load must deliver only ReadyGoTournamentData.
  board->tier = dynamic_cast<const ReadyGoTournamentData&>(*ended).tier;
  co_await Call(board);
}

ListOrNone TournamentPastBracketCommand::Load(DateRangeFilter days, bool onlyEntered) {
  const auto request = New<GetPastBracketTournamentsSimpleRequest>(days, onlyEntered);
  if (!co_await Send(this, request, WhileLoading())) co_return std::nullopt;
  co_return Tournaments(request->response->begin(), request->response->end());
}

Routine TournamentPastBracketCommand::ShowResults(Tournament ended) {
  const auto bracket = BracketsCommand::Create(this);
  bracket->tournamentData = ended;
  co_await Call(bracket);
}
