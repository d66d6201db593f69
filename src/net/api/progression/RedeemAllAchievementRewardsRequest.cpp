#include "net/api/progression/RedeemAllAchievementRewardsRequest.h"

void RedeemedLevel::Fields(XmlFields& f) {
  f.Attribute("Level", level);
  f.Element("Reward", reward);
}

void RedeemedAchievement::Fields(XmlFields& f) {
  f.Attribute("Achievement", id);
  f.List("RedeemedLevels", "e", levels);
}

void RedeemAllAchievementRewardsResponse::Fields(XmlFields& f) {
  RewardsStatusResponse::Fields(f);
  f.List("Rewards", "e", redeemedAchievements);
}
