#pragma once
#include "core/commands/BaseCommand.h"

namespace WinnersCircleLogic {
Routine LoadEvents(Ref<BaseCommand> parent);  // when the list is outdated
}
