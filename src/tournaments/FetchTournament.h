#pragma once
#include <memory>
#include <optional>
#include <string>

#include "core/terms/Tier.h"
#include "engine/object/Routine.h"

class BaseCommand;
struct BaseTournamentData;
struct TournamentData;

// What every screen about one tournament asks the server for. `TournamentLogic` keeps the answers. When one doesn't
// come, the player has been told.
namespace FetchTournament {
// The full record. Absent: it can't be had now; what was kept before stays.
RoutineOf<std::shared_ptr<TournamentData>> Details(Ref<BaseCommand> owner, std::string id);
// The same for a screen that renews itself: the player hears nothing of it.
RoutineOf<std::shared_ptr<TournamentData>> DetailsInSilence(Ref<BaseCommand> owner, std::string id);

// The one of a tournament from some list: itself when it is one, otherwise the newest that can be had.
RoutineOf<std::shared_ptr<TournamentData>> DetailsOf(Ref<BaseCommand> owner,
                                                     std::shared_ptr<BaseTournamentData> listed);

// The first of the ranking, as `TournamentLogic::tournamentLeaderboardDataMap` then has them. Without a tier it is the
// ranking that the player has entered.
struct RankingOptions {
  int numberOfItems = 20;
  std::optional<Tier> tier;
  const char* message = "webrequest.tournamentresults";
};
RoutineOf<bool> Ranking(Ref<BaseCommand> owner, std::string id, RankingOptions options);
}  // namespace FetchTournament
