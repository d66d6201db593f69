#pragma once
#include "core/commands/TypedBaseCommand.h"

// Leads over to the hole that decides a tie. A tap anywhere ends it.
class TiebreakerTransitionCommand final : public TypedBaseCommand<TiebreakerTransitionCommand> {
 private:
  Routine RunInternal() override;
};
