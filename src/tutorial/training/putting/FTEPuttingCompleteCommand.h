#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows what has come of the putt, and asks what next.
class FTEPuttingCompleteCommand final : public TypedBaseCommand<FTEPuttingCompleteCommand> {
 public:
  enum class CommandResult { Continue, Retry };
  CommandResult result = CommandResult::Continue;

  static Ref<FTEPuttingCompleteCommand> CreateToTryAgain(BaseCommand* parent);  // the putt wasn't played

 private:
  Routine RunInternal() override;

  bool forceTryAgain = false;
};
