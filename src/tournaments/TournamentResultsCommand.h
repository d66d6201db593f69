#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class TournamentResultsPanel;
struct PlayerTournamentResult;
struct TournamentData;

// Shows once how each of the player's tournaments has ended, as soon as the home screen allows it.
class TournamentResultsCommand final : public TypedBaseCommand<TournamentResultsCommand> {
 public:
  void SetPopupAllowed(bool isAllowed) { isPopupAllowed = isAllowed; }

 private:
  void OnRun() override;
  void OnSuspend() override;
  Routine LoadAndShow();
  RoutineOf<bool> Load();  // the next result; false: none
  Routine ShowPanel(std::shared_ptr<PlayerTournamentResult> result);
  Routine ShowLeaderboard();

  Ref<TournamentResultsPanel> panel;
  Ref<BaseCommand> leaderboard;
  std::shared_ptr<TournamentData> tournamentData;
  bool isPopupAllowed = false;
};
