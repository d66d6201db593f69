#include "net/api/progression/RedeemPlayerGoalRequest.h"

void RedeemPlayerGoalRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("IncludeFte", true);
  parameters.Add("GoalId", goalID);
  parameters.Add("GoalName", goalType);
}

void RedeemPlayerGoalResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("CurrentProgress", currentStars);
  f.Attribute("IsGoalsReadyToClaim", isGoalsReadyToClaim);
  f.Attribute("IsAllMilestoneGoalsComplete", isAllMilestoneGoalsComplete);
  f.Attribute("IsAchievementsReadyToClaim", isAchievementsReadyToClaim);
}
