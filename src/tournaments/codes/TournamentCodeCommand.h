#pragma once
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

// Asks for the code of a private tournament until the code is valid or the player cancels.
class TournamentCodeCommand final : public TypedBaseCommand<TournamentCodeCommand> {
 public:
  enum class CommandResult { Back, FailedDeepLink, NewTournament };

  CommandResult result = CommandResult::Back;
  Guid tournamentGuid;
  std::string tournamentCode;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> CheckCode(std::string code);  // whether a tournament has this code
};
