#pragma once
#include "core/commands/TypedBaseCommand.h"

class ConfirmPanel;

// Asks whether to leave the game. The caller quits when the answer is yes.
class QuitApplicationCommand final : public TypedBaseCommand<QuitApplicationCommand> {
 public:
  enum class CommandResult { Back, Quit };
  CommandResult result = CommandResult::Back;

 private:
  void OnRun() override;
  Routine AskPlayer();

  Ref<ConfirmPanel> exitPanel;
};
