/*
 * Looks up the active game's tournament in the cache and asks the server only on a miss, storing
 * the answer for later callers.
 */
#include "play/hud/end/TournamentOfGame.h"

#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/transport/Send.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"

RoutineOf<std::shared_ptr<TournamentData>> FetchTournamentData(Ref<BaseCommand> parent, FetchFailure failure) {
  if (!GameLogic::Game().IsTournament()) co_return nullptr;
  // Copied before the wait, so the answer is stored under the id that was asked for.
  const std::string id = GameLogic::Game().tournamentId;
  if (auto cached = TournamentLogic::GetTournamentDetails(id)) co_return cached;

  const auto request = New<GetTournamentInfoRequest>(id, PlayerLogic::CurrentPlayer()->csUserId);
  const bool isAnswered =
      co_await Send(parent, request,
                    {.message = StringTable::GetString("webrequest.tournamentdetails"),
                     .shouldShowFailure = [failure](const Request&) { return failure != FetchFailure::Silent; }});
  if (!isAnswered) co_return nullptr;

  const auto record = request->response->tournamentData;
  // An answered request can still carry no record. That isn't stored, so a later call asks again.
  if (record) TournamentLogic::KeepTournamentDetails(id, record);
  co_return record;
}
