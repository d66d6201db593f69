#pragma once
#include <string>

#include "engine/data/DateTime.h"
#include "engine/object/Event.h"
#include "state/player/PlayerWide.h"

// `Today`: the player can still earn today's bonus. `Tomorrow`: it has been earned already.
enum class DailyXPBonusDisplayMode { Today, Tomorrow };

// Rewards that wait for the player, as shown in the bonus menu.
namespace BonusLogic {
inline PlayerWide<bool> isGoalsReadyToClaim{false}, isAllMilestoneGoalsComplete{false};
inline PlayerWide<bool> isAchievementsReadyToClaim{false};
inline ProcessWide<Event<void()>> onStatusLoaded;  // raised when the home screen has loaded the three flags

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

// Daily rewards for signing in
bool DailyRewardsAvailable();
bool DisplayDailyRewardsBlip();
void UpdateClaimedDailyRewards(const std::string& calendarCode);

// XP bonus for playing on consecutive days
DailyXPBonusDisplayMode GetDailyXPBonusDisplayMode();
int ConsecutiveDaysPlayed();
DateTime EndOfToday();           // end of the server's day (UTC)
bool DisplayDailyXPBonusBlip();  // the player hasn't seen the latest bonus
void UpdateLastSeenDailyXPBonusBlip();
}  // namespace BonusLogic
