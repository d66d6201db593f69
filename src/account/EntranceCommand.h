#pragma once
#include "core/commands/TypedBaseCommand.h"

class EntrancePanel;

// The first screen for a player who isn't signed in.
class EntranceCommand final : public TypedBaseCommand<EntranceCommand> {
 public:
  enum class CommandResult { Back, SignIn, Created };  // Created: a new player, who is signed in

  CommandResult result = CommandResult::Back;
  bool wantsToLeave = false;  // the back key was pressed here, not on the way to a new player

 private:
  Routine RunInternal() override;
  Routine CreatePlayer();

  Ref<EntrancePanel> entrancePanel;
};
