/*
 * Declares a command that asks for confirmation and leaves the answer in `result` for its caller;
 * running it alone quits nothing.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"

class ConfirmPanel;

// Asks whether to leave the game.
class QuitApplicationCommand final : public TypedBaseCommand<QuitApplicationCommand> {
 public:
  enum class CommandResult { Back, Quit };
  CommandResult result = CommandResult::Back;

  static Routine AskAndQuit(Ref<BaseCommand> parent);

 private:
  void OnRun() override;
  Routine AskPlayer();

  Ref<ConfirmPanel> exitPanel;
};
