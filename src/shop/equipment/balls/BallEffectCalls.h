#pragma once
#include "core/commands/BaseCommand.h"

// Requests about ball effects during a game. The reply updates the game session; a failure leaves it unchanged.
namespace BallEffectCalls {
Routine Load(Ref<BaseCommand> parent);
Routine Equip(Ref<BaseCommand> parent, std::string code, std::string subCode);
}  // namespace BallEffectCalls
