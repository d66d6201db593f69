#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/TournamentEnums.h"

// Chooses a tournament of the calendar to play with a swing device, in place of the tournaments' home.
class TournamentSwingDeviceCommand final : public TypedBaseCommand<TournamentSwingDeviceCommand> {
 public:
  enum class CommandResult { Close, SignUp, Play };

  CommandResult result = CommandResult::Close;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Select(TournamentType type);  // whether one was chosen
};
