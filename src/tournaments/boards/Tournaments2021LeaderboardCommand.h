#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct BaseTournamentData;
struct TournamentData;

// The ranking of the player's own tier, opened from the tournament screens. The caller hides the panels below.
class Tournaments2021LeaderboardCommand final : public TypedBaseCommand<Tournaments2021LeaderboardCommand> {
 public:
  enum class CommandResult { Back, Play };  // Play: the next round has been set up

  static Ref<Tournaments2021LeaderboardCommand> Create(BaseCommand* parent,
                                                       std::shared_ptr<BaseTournamentData> tournament);
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Load();
  Routine ShowPages();
  Routine ShowBoard();
  void ShowHeader();

  std::shared_ptr<BaseTournamentData> selectedTournamentData;
  std::shared_ptr<TournamentData> details;
};
