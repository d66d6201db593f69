#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Offers to rejoin a venue's game, and starts it.
class RejoinVelmoraGameCommand final : public TypedBaseCommand<RejoinVelmoraGameCommand> {
 public:
  enum class Result { NoGame, PlayGame };
  Result result = Result::NoGame;

 private:
  Routine RunInternal() override {
    NotBuilt("venue: taking up a game again");
    co_return;
  }
};
