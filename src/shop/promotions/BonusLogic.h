#pragma once
#include "engine/object/ProcessWide.h"

// What the bonus menu knows of rewards that wait.
namespace BonusLogic {
inline ProcessWide<bool> isGoalsReadyToClaim{false}, isAllMilestoneGoalsComplete{false};
inline ProcessWide<bool> isAchievementsReadyToClaim{false};

inline void UpdateGoalsStatus(bool goalsReadyToClaim, bool allMilestoneGoalsComplete) {
  *isGoalsReadyToClaim = goalsReadyToClaim;
  *isAllMilestoneGoalsComplete = allMilestoneGoalsComplete;
}

bool DisplayDailyRewardsBlip();  // for signing in
bool DisplayDailyXPBonusBlip();  // for playing day after day: more than the player has seen
}  // namespace BonusLogic
