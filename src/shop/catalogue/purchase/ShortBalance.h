#pragma once
#include "core/commands/BaseCommand.h"

namespace ShortBalance {
std::string Headline(bool isInCoins);
// Says what brings more, with the way to the goals for who isn't in a game.
Routine Tell(Ref<BaseCommand> parent, bool isInCoins);
void LeaveForGoals();
}  // namespace ShortBalance
