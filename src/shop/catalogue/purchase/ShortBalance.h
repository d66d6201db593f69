#pragma once
#include "core/commands/BaseCommand.h"

namespace ShortBalance {
std::string Headline(bool isInCoins);
// Shows how to earn more, with a link to the goals except during a game.
Routine Tell(Ref<BaseCommand> parent, bool isInCoins);
void LeaveForGoals();
}  // namespace ShortBalance
