#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks the social network for leave to publish in the player's name, and tells the store service when it is given.
// Nothing in the game uses it yet.
class FacebookPermissionsCommand final : public TypedBaseCommand<FacebookPermissionsCommand> {
 private:
  Routine RunInternal() override;
  RoutineOf<bool> AskNetwork();  // true when its session opened

  std::optional<bool> hasSessionOpened;  // absent until the network answers
};
