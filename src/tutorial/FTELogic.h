#pragma once
#include "core/NotBuilt.h"
#include "tutorial/FTEProgression.h"

// Where the player stands in the tutorial.
namespace FTELogic {
inline std::string ProgressionForSwingTraining() { return FTEProgression::GetNameForMandatoryIndex(0); }
inline std::string ProgressionForReturningPlayer() { return FTEProgression::GetNameForMandatoryIndex(9); }

bool IsTooHighLevelForMandatoryFte();  // played before there was one
bool ShowAchievements();               // not before the goals are understood
inline bool ShowSwingTraining() {
  NotBuilt("the steps of the tutorial");
  return false;
}
}  // namespace FTELogic
