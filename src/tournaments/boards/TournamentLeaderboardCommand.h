#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/Tier.h"
#include "tournaments/TournamentLeaderboardData.h"

class BasePanel;
class CC_NavbarPanel;
class TournamentBoard;
struct BaseTournamentData;
struct TournamentData;

// How the players of a tournament stand, or have ended: the ranking of one tier, from which profiles open.
class TournamentLeaderboardCommand final : public TypedBaseCommand<TournamentLeaderboardCommand> {
 public:
  enum class Result { None, Play };  // Play: the next round has been set up

  // What its creator says
  std::shared_ptr<BaseTournamentData> selectedTournament;                 // of any kind
  Tier tier = Tier::Default;                                              // to begin with
  std::optional<std::vector<TournamentLeaderboardData>> leaderboardData;  // rows that are there: shown at once
  Weak<CC_NavbarPanel> cc_navbarPanel;                                    // the club's bar, which stays above the board

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  Routine ShowPages();
  Routine ShowCalendarBoard(bool isLoaded);
  Routine ShowReadyGoBoard();
  Routine ShowPlayer(Ref<BasePanel> panel, Ref<TournamentBoard> board);
  void ShowHeader();

  RoutineOf<bool> LoadFirst();
  RoutineOf<bool> LoadTier(Tier chosen);
  std::vector<Tier> Tiers() const;

  std::shared_ptr<TournamentData> details;
};
