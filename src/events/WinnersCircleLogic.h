#pragma once
#include "core/commands/BaseCommand.h"

struct WinnersCircleEvent;

namespace WinnersCircleLogic {
Routine LoadEvents(Ref<BaseCommand> parent);            // when the list is outdated
const WinnersCircleEvent* CurrentWinnersCircleEvent();  // absent when none is running
}  // namespace WinnersCircleLogic
