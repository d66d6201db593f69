#pragma once
#include "core/commands/TypedBaseCommand.h"

class MinimapCommand;

// The view of the green as a model that the player can go round, in place of the painted one.
class PuttViewCommand final : public TypedBaseCommand<PuttViewCommand> {
 public:
  Weak<MinimapCommand> minimapCommand;  // set by whoever creates it
};
