#pragma once
#include "core/commands/TypedBaseCommand.h"

class BasePanel;

// Chooses a tournament of the calendar to play with a swing device, in place of the tournaments' home.
class TournamentSwingDeviceCommand final : public TypedBaseCommand<TournamentSwingDeviceCommand> {
 public:
  enum class CommandResult { Close, SignUp, Play };

  Weak<BasePanel> navbarPanel;
  CommandResult result = CommandResult::Close;

 private:
  Routine RunInternal() override;
};
