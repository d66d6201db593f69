#pragma once
#include "core/commands/TypedBaseCommand.h"

// The sign-in to the other handset platform's game service. No flow creates it, and running it asks nobody.
class GameCenterAuthCommand final : public TypedBaseCommand<GameCenterAuthCommand> {
 public:
  Routine AskAndSignIn();

 private:
  Routine RunInternal() override;

  float gameCenterTimeout = 120;  // seconds
};
