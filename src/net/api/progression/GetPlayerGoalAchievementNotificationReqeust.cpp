#include "net/api/progression/GetPlayerGoalAchievementNotificationReqeust.h"

void GetPlayerGoalAchievementNotificationResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("IsGoalsReadyToClaim", isGoalsReadyToClaim);
  f.Attribute("IsAllMilestoneGoalsComplete", isAllMilestoneGoalsComplete);
  f.Attribute("IsMilestoneReadyToClaim", isMilestoneReadyToClaim);
  f.Attribute("IsAchievementsReadyToClaim", isAchievementsReadyToClaim);
}
