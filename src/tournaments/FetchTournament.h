#pragma once
#include <memory>
#include <optional>
#include <string>

#include "core/terms/Tier.h"
#include "engine/object/Routine.h"

class BaseCommand;
struct BaseTournamentData;
struct TournamentData;

// Requests shared by the tournament screens. `TournamentLogic` stores the replies. Errors are shown to the player.
namespace FetchTournament {
// Fetches the full record. Returns null on failure; the stored record is then kept.
RoutineOf<std::shared_ptr<TournamentData>> Details(Ref<BaseCommand> owner, std::string id);
// The same without progress and error messages, for screens that refresh themselves.
RoutineOf<std::shared_ptr<TournamentData>> DetailsInSilence(Ref<BaseCommand> owner, std::string id);

// Returns the full record of a listed tournament: `listed` itself if it is one, otherwise a new one from the server, or
// the stored one if that fails.
RoutineOf<std::shared_ptr<TournamentData>> DetailsOf(Ref<BaseCommand> owner,
                                                     std::shared_ptr<BaseTournamentData> listed);

// Fetches the first rows of a ranking into `TournamentLogic::tournamentLeaderboardDataMap`. Without a tier, this is the
// ranking that the player has entered.
struct RankingOptions {
  int numberOfItems = 20;
  std::optional<Tier> tier;
  const char* message = "webrequest.tournamentresults";
};
RoutineOf<bool> Ranking(Ref<BaseCommand> owner, std::string id, RankingOptions options);
}  // namespace FetchTournament
