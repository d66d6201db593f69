#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class TournamentResultsPanel;
struct PlayerTournamentResult;
struct TournamentData;

// Tells the player once how each of their tournaments has ended. The notices wait until the home screen has time for
// them.
class TournamentResultsCommand final : public TypedBaseCommand<TournamentResultsCommand> {
 public:
  void SetPopupAllowed(bool isAllowed) { isPopupAllowed = isAllowed; }

 private:
  void OnRun() override;
  void OnSuspend() override;
  Routine LoadAndShow();
  RoutineOf<bool> Load();  // the next one; false: there is none
  Routine ShowPanel(std::shared_ptr<PlayerTournamentResult> result);
  Routine ShowLeaderboard();

  Ref<TournamentResultsPanel> panel;
  Ref<BaseCommand> leaderboard;
  std::shared_ptr<TournamentData> tournamentData;
  bool isPopupAllowed = false;
};
