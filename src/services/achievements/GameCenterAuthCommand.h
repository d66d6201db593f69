#pragma once
#include "core/commands/TypedBaseCommand.h"

// The sign-in to the other handset platform's game service. Running the command doesn't sign in. Nothing in the game
// uses it yet.
class GameCenterAuthCommand final : public TypedBaseCommand<GameCenterAuthCommand> {
 public:
  Routine AskAndSignIn();

 private:
  Routine RunInternal() override;

  float gameCenterTimeout = 120;  // seconds
};
