#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct BaseTournamentData;

// Shows a bracket, in place of the ranking that other tournaments have.
class Tournaments2021BracketLeaderboardCommand final
    : public TypedBaseCommand<Tournaments2021BracketLeaderboardCommand> {
 public:
  enum class CommandResult { BACK, PLAY, SIGNUP };  // PLAY: the player's round has been set up

  static Ref<Tournaments2021BracketLeaderboardCommand> Create(BaseCommand* parent,
                                                              std::shared_ptr<BaseTournamentData> tournament);

  bool isEndOfGame = false;  // shown over the summary of a round, from which no other one can begin

  CommandResult result = CommandResult::BACK;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  std::shared_ptr<BaseTournamentData> tournamentData;
};
