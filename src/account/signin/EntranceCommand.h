#pragma once
#include "core/commands/TypedBaseCommand.h"

class EntrancePanel;
class LoginLanguageCommand;
class LoginPanel;

// The first screen for a player who isn't signed in.
class EntranceCommand final : public TypedBaseCommand<EntranceCommand> {
 public:
  enum class CommandResult { Back, SignIn, Created };  // Created: a new player, who is signed in

  // The last two arguments may be null.
  static Ref<EntranceCommand> Create(BaseCommand* parent, const Ref<LoginLanguageCommand>& loginLanguageCommand,
                                     const Ref<LoginPanel>& loginPanel);

  CommandResult result = CommandResult::Back;
  bool wantsToLeave = false;  // the back key was pressed on this screen

 private:
  Routine RunInternal() override;
  Routine CreatePlayer();

  Ref<LoginLanguageCommand> loginLanguageCommand;
  Ref<LoginPanel> loginPanel;
  Ref<EntrancePanel> entrancePanel;
};
