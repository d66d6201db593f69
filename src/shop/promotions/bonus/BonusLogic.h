#pragma once
#include <string>

#include "engine/data/DateTime.h"
#include "engine/object/Event.h"
#include "state/player/PlayerWide.h"

// Whether the bonus for playing day after day is still to be had today, or was earned already.
enum class DailyXPBonusDisplayMode { Today, Tomorrow };

// What the bonus menu knows of rewards that wait.
namespace BonusLogic {
inline PlayerWide<bool> isGoalsReadyToClaim{false}, isAllMilestoneGoalsComplete{false};
inline PlayerWide<bool> isAchievementsReadyToClaim{false};
inline ProcessWide<Event<void()>> onStatusLoaded;  // for home, which the player may have left meanwhile

inline void UpdateGoalsStatus(bool goalsReadyToClaim, bool allMilestoneGoalsComplete) {
  *isGoalsReadyToClaim = goalsReadyToClaim;
  *isAllMilestoneGoalsComplete = allMilestoneGoalsComplete;
}
inline void UpdateGoalsAchievementsStatus(bool goalsReadyToClaim, bool achievementsReadyToClaim) {
  *isGoalsReadyToClaim = goalsReadyToClaim;
  *isAchievementsReadyToClaim = achievementsReadyToClaim;
}
inline void UpdateGoalsAchievementsStatus(bool goalsReadyToClaim, bool allMilestoneGoalsComplete,
                                          bool achievementsReadyToClaim) {
  UpdateGoalsStatus(goalsReadyToClaim, allMilestoneGoalsComplete);
  *isAchievementsReadyToClaim = achievementsReadyToClaim;
}

int SpinCount();
int ScratchCount();
int InboxCount();

// The calendar of rewards for signing in
bool DailyRewardsAvailable();
bool DisplayDailyRewardsBlip();
void UpdateClaimedDailyRewards(const std::string& calendarCode);

// The experience for playing day after day
DailyXPBonusDisplayMode GetDailyXPBonusDisplayMode();
int ConsecutiveDaysPlayed();
DateTime EndOfToday();           // of the server's day, which is one of UTC
bool DisplayDailyXPBonusBlip();  // there is more than the player has seen
void UpdateLastSeenDailyXPBonusBlip();
}  // namespace BonusLogic
