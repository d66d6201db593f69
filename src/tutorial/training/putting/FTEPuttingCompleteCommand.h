#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows what has come of the putt, and asks what next.
class FTEPuttingCompleteCommand final : public TypedBaseCommand<FTEPuttingCompleteCommand> {
 public:
  enum class CommandResult { Continue, Retry };
  CommandResult result = CommandResult::Continue;

  // The putt wasn't played, for that reason.
  static Ref<FTEPuttingCompleteCommand> CreateToTryAgain(BaseCommand* parent, const std::string& mistake);

 private:
  Routine RunInternal() override;

  std::string mistake;
};
