#pragma once
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

// Asks for the code of a private tournament, which stands on no list, until one has it or the player gives up.
class TournamentCodeCommand final : public TypedBaseCommand<TournamentCodeCommand> {
 public:
  enum class CommandResult { Back, FailedDeepLink, NewTournament };

  CommandResult result = CommandResult::Back;
  Guid tournamentGuid;
  std::string tournamentCode;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> CheckCode(std::string code);  // whether a tournament has it
};
