#pragma once
#include "core/commands/TypedBaseCommand.h"

// Transition to the tiebreaker hole. A tap anywhere ends it.
class TiebreakerTransitionCommand final : public TypedBaseCommand<TiebreakerTransitionCommand> {
 private:
  Routine RunInternal() override;
};
