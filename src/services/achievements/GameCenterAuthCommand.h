#pragma once
#include "core/commands/TypedBaseCommand.h"

// The sign-in to the other handset platform's game service. No flow uses this command, and running it doesn't sign in.
class GameCenterAuthCommand final : public TypedBaseCommand<GameCenterAuthCommand> {
 public:
  Routine AskAndSignIn();

 private:
  Routine RunInternal() override;

  float gameCenterTimeout = 120;  // seconds
};
