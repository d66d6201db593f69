#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "menu/links/NotBuiltFeature.h"
#include "tournaments/TournamentData.h"

// The standings of a tournament. Its creator says of which.
class TournamentLeaderboardCommand final : public TypedBaseCommand<TournamentLeaderboardCommand> {
 public:
  bool isEndOfGame = false;
  std::shared_ptr<TournamentData> selectedTournament;
  std::vector<TournamentLeaderboardData> leaderboardData;
  std::string tier;  // as the player reads it

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: the leaderboard"); }
};
