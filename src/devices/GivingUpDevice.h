#pragma once
#include "core/commands/BaseCommand.h"

// The player goes on without a swing device.
namespace GivingUpDevice {
void Forget();                                // also at the next start
Routine EndSession(Ref<BaseCommand> parent);  // on the server
Routine Tell(Ref<BaseCommand> parent, std::string titleKey, std::string textKey);
std::string WithItsPrice(const std::string& text);  // for whatever stands above a way to do so
}  // namespace GivingUpDevice
