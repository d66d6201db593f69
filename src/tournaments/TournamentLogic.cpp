#include "tournaments/TournamentLogic.h"

#include <algorithm>

#include "play/world/CourseConfig.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"

namespace TournamentLogic {

template <class T>
static T FindIn(Cache<T>& cache, const std::string& id) {
  const auto& map = *cache;
  return map && map->contains(id) ? map->at(id) : nullptr;
}

void GenerateTournamentLists() {
  tournamentDetailsDataMap->emplace();
  tournamentLeaderboardDetailsMap->emplace();
  tournamentLeaderboardDataMap->emplace();
  activeReadyGoDetailsDataMap->emplace();
}

std::shared_ptr<TournamentData> GetTournamentDetails(const std::string& id) {
  return FindIn(tournamentLeaderboardDetailsMap, id);
}

std::shared_ptr<ReadyGoTournamentData> FindReadyGoDetails(const std::string& id) {
  return FindIn(activeReadyGoDetailsDataMap, id);
}

void KeepTournamentDetails(const std::string& id, const std::shared_ptr<TournamentData>& record) {
  if (auto& details = *tournamentDetailsDataMap) (*details)[id] = record;
  if (auto& details = *tournamentLeaderboardDetailsMap) (*details)[id] = record;
}

bool IsTournamentValidOnMobile(const TournamentDataExpanded& tournament) {
  return std::ranges::all_of(tournament.rounds, [](const Round& round) {
    return round.course && CourseConfig::Instance().IsTabletCourse(round.course->code) && !round.useRealisticTerrain;
  });
}

bool IsPagedLeaderboardAvailable(const GameSession& game) { return game.tournamentLeaderboardVersion.value_or(1) > 1; }

Tier GetPlayerLeaderboardTier(const Player& player, const TournamentData& tournament) {
  const auto& prizes = tournament.prizes;
  const bool hasOwnTier = prizes.empty() || std::ranges::count(prizes, player.tier, &PrizeWrapper::tier) > 0;
  return hasOwnTier ? player.tier : prizes.front().tier;
}

}  // namespace TournamentLogic
