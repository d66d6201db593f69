#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/tournaments/GetTournamentResultsRequest.h"

class TournamentResultsPanel;

// Tells the player once how a tournament of theirs has ended. The notice waits until the home screen has time for it.
class TournamentResultsCommand final : public TypedBaseCommand<TournamentResultsCommand> {
 public:
  void SetPopupAllowed(bool isAllowed) { isPopupAllowed = isAllowed; }

 private:
  void OnRun() override;
  Routine LoadAndShow();
  Routine ShowPanel(std::shared_ptr<PlayerTournamentResult> result);

  Ref<TournamentResultsPanel> panel;
  bool isPopupAllowed = false;
};
