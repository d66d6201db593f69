#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows the standing before the final hole. Ends immediately if there is no message.
class MPMessageCommand final : public TypedBaseCommand<MPMessageCommand> {
 private:
  Routine RunInternal() override;
};
