#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "play/game/flow/PlayGameCommand.h"

// Putts on one green, for as long as the player likes.
class PracticePuttingCommand final : public TypedBaseCommand<PracticePuttingCommand> {
 public:
  using Result = PlayGameCommand::Result;
  Result result = Result::None;

 private:
  Routine RunInternal() override {
    NotBuilt("select: practice putting");
    co_return;
  }
};
