#include "net/api/progression/RedeemAchievementRewardsRequest.h"

void RedeemAchievementRewardsResponse::Fields(XmlFields& f) {
  RewardsStatusResponse::Fields(f);
  f.Attribute("Level", level);
  f.Element("Reward", reward);
}
