/*
 * Sends tournament requests as coroutines and files the replies in TournamentLogic. Details and
 * DetailsInSilence share FetchDetails and differ only in the send options. DetailsOf asks the
 * server only if the listed record isn't a full one, and Ranking fills the leaderboard map.
 */
#include "tournaments/FetchTournament.h"

#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/api/tournaments/GetTournamentLeaderboardExtRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"

namespace FetchTournament {
// The parameters are taken by value because the coroutine still uses them after it was suspended.
static RoutineOf<std::shared_ptr<TournamentData>> FetchDetails(Ref<BaseCommand> owner, std::string id,
                                                               SendOptions options) {
  // Needs a current player.
  const auto request = New<GetTournamentInfoRequest>(id, PlayerLogic::CurrentPlayer()->csUserId);
  if (!co_await Send(owner, request, options)) co_return nullptr;
  const auto record = request->response->tournamentData;
  // A reply without a record isn't stored; the caller then gets null, as after a failed request.
  if (record) TournamentLogic::KeepTournamentDetails(id, record);
  co_return record;
}
RoutineOf<std::shared_ptr<TournamentData>> Details(Ref<BaseCommand> owner, std::string id) {
  return FetchDetails(owner, id, {.message = StringTable::GetExpandedString("webrequest.tournamentdetails")});
}
RoutineOf<std::shared_ptr<TournamentData>> DetailsInSilence(Ref<BaseCommand> owner, std::string id) {
  return FetchDetails(owner, id, inSilence);
}

RoutineOf<std::shared_ptr<TournamentData>> DetailsOf(Ref<BaseCommand> owner,
                                                     std::shared_ptr<BaseTournamentData> listed) {
  // The cast also succeeds for types derived from TournamentData, such as club tournaments.
  if (const auto record = std::dynamic_pointer_cast<TournamentData>(listed)) {
    TournamentLogic::KeepTournamentDetails(record->id, record);
  } else {
    co_await Details(owner, listed->id);
  }
  // Reads the store instead of the result of Details, so a record kept earlier is still returned
  // when the request fails.
  co_return TournamentLogic::GetTournamentDetails(listed->id);
}

RoutineOf<bool> Ranking(Ref<BaseCommand> owner, std::string id, RankingOptions options) {
  const auto request = New<GetTournamentLeaderboardExtRequest>(id, options.numberOfItems);
  request->includeTier = options.tier.has_value();
  request->tier = options.tier.value_or(Tier::Default);
  // Only a request without a tier names the player, and only this path needs a current player.
  if (!options.tier) request->csUserId = PlayerLogic::CurrentPlayer()->csUserId;
  // On failure the map keeps its earlier entry. On success the entry is replaced; its key is the
  // tournament's id alone, so the ranking of one tier overwrites that of another.
  if (!co_await Send(owner, request, StringTable::GetExpandedString(options.message))) co_return false;
  (*TournamentLogic::tournamentLeaderboardDataMap)[id] = request->response->tournamentLeaderboardData;
  co_return true;
}
}  // namespace FetchTournament
