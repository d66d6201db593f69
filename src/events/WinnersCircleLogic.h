#pragma once
#include "core/NotBuilt.h"
#include "core/commands/BaseCommand.h"

struct WinnersCircleEvent;

namespace WinnersCircleLogic {
Routine LoadEvents(Ref<BaseCommand> parent);            // when the list is outdated
const WinnersCircleEvent* CurrentWinnersCircleEvent();  // absent when none is running

inline std::string ChestNameForAnalytics(int targetIndex) {
  if (targetIndex >= 0) NotBuilt("contests: the names of the chests");
  return "None";
}
}  // namespace WinnersCircleLogic
