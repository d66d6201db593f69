#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Explains the store at the first visit.
class FTEZazUrazCommand final : public TypedBaseCommand<FTEZazUrazCommand> {
 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the store"); }
};
