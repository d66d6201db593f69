#include "net/api/progression/RedeemAchievementRewardsRequest.h"

void RedeemAchievementRewardsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("Level", level);
  f.Element("Reward", reward);
  f.Attribute("IsGoalsReadyToClaim", isGoalsReadyToClaim);
  f.Attribute("IsAchievementsReadyToClaim", isAchievementsReadyToClaim);
}
