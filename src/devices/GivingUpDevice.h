#pragma once
#include "core/commands/BaseCommand.h"

// For players who continue without a swing device
namespace GivingUpDevice {
void Forget();                                // also at the next start
Routine EndSession(Ref<BaseCommand> parent);  // on the server
Routine Tell(Ref<BaseCommand> parent, std::string titleKey, std::string textKey);
std::string WithQuitWarning(const std::string& text);  // adds what giving up means for the current round
}  // namespace GivingUpDevice
