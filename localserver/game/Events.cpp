#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Rewards.h"
#include "world/SpenderEvent.h"

namespace localserver {

// Grants the rewards of all tiers reached but not yet redeemed.
void RedeemTieredSpenderRewards(GameCall& call, pugi::xml_node response) {
  const auto reply = call.Kept(kSpenderReply);
  auto standing = reply.child("TieredSpenderEventStanding");
  const int redeemable = standing.attribute("RedeemableTier").as_int();
  auto rewards = response.append_child("TieredSpenderEventRedeemedRewards");
  int number = 0;
  for (const auto tier : reply.child("TieredSpenderEvent").child("Tiers").children()) {
    if (++number <= standing.attribute("RedeemedTier").as_int() || number > redeemable) continue;
    for (const auto reward : tier.child("Rewards").children()) {
      Grant(call.world, *call.player, rewards.append_copy(reward));
    }
  }
  Set(standing, "RedeemedTier", redeemable);
}

}  // namespace localserver
