#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/TournamentEnums.h"

// Lets players with a swing device choose a tournament of the calendar. Replaces the tournament home screen.
class TournamentSwingDeviceCommand final : public TypedBaseCommand<TournamentSwingDeviceCommand> {
 public:
  enum class CommandResult { Close, SignUp, Play };

  CommandResult result = CommandResult::Close;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Select(TournamentType type);  // whether one was chosen
};
