#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/Tier.h"
#include "tournaments/TournamentLeaderboardData.h"

class EndOfGameSummaryPanel;
struct GetStatsInGameResponse;
struct TournamentData;

// The end of a challenge: its scorecard, then a summary from which the player goes home or plays again.
class EndOfGameSummaryCommand final : public TypedBaseCommand<EndOfGameSummaryCommand> {
 public:
  enum class ResultEnum { None, MainMenu, LeaderBoard, ScoreCard, Continue, Restarted };

  static Ref<EndOfGameSummaryCommand> Create(BaseCommand* parent,
                                             std::shared_ptr<const GetStatsInGameResponse> inGameStats);

  ResultEnum result = ResultEnum::None;

 private:
  Routine RunInternal() override;
  RoutineOf<ResultEnum> ClickLoop();
  Routine FetchTournament();
  Routine GetTournamentLeaderboardData();
  Routine ShowScorecard();
  Routine DetermineAndShowLeaderboard();
  bool IsBracketTournament() const;

  std::shared_ptr<const GetStatsInGameResponse> inGameStats;
  Ref<EndOfGameSummaryPanel> endOfGameSummaryPanel;
  std::shared_ptr<TournamentData> tournamentData;
  Tier displayTier = Tier::Default;
  std::optional<std::vector<TournamentLeaderboardData>> leaderboardData;  // null until the reply arrives
};
