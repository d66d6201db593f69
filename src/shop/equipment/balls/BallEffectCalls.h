#pragma once
#include "core/commands/BaseCommand.h"

// What the server is asked about the effects of the ball during a game. The game takes the answer over; after a failure
// it stays as it was.
namespace BallEffectCalls {
Routine Load(Ref<BaseCommand> parent);
Routine Equip(Ref<BaseCommand> parent, std::string code, std::string subCode);
}  // namespace BallEffectCalls
