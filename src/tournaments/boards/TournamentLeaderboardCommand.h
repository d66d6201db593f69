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

// Shows the ranking of a tournament for one tier. Clicking a row opens the player's profile.
class TournamentLeaderboardCommand final : public TypedBaseCommand<TournamentLeaderboardCommand> {
 public:
  enum class Result { None, Play };  // Play: the next round has been set up

  // Set by the creator
  std::shared_ptr<BaseTournamentData> selectedTournament;                 // of any kind
  Tier tier = Tier::Default;                                              // shown first
  std::optional<std::vector<TournamentLeaderboardData>> leaderboardData;  // already loaded rows, shown at once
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
