#include "net/api/progression/RedeemAchievementRewardsRequest.h"

#include "net/transport/game/RequestParameters.h"

void RedeemAchievementRewardsResponse::Fields(XmlFields& f) {
  RewardsStatusResponse::Fields(f);
  f.Attribute("Level", level);
  f.Element("Reward", reward);
}
