#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks the social network for permission to post in the player's name, and reports to the store service once it is
// given.
// Nothing in the game uses it yet.
class FacebookPermissionsCommand final : public TypedBaseCommand<FacebookPermissionsCommand> {
 private:
  Routine RunInternal() override;
  RoutineOf<bool> AskNetwork();  // true when its session opened

  std::optional<bool> hasSessionOpened;  // absent until the network answers
};
