#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows the result of the putt, and asks whether to continue or try again.
class FTEPuttingCompleteCommand final : public TypedBaseCommand<FTEPuttingCompleteCommand> {
 public:
  enum class CommandResult { Continue, Retry };
  CommandResult result = CommandResult::Continue;

  // For a putt that wasn't played because of `mistake`.
  static Ref<FTEPuttingCompleteCommand> CreateToTryAgain(BaseCommand* parent, const std::string& mistake);

 private:
  Routine RunInternal() override;

  std::string mistake;
};
