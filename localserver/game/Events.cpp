#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Goals.h"
#include "world/Purse.h"
#include "world/Rewards.h"
#include "world/SpenderEvent.h"

namespace {

pugi::xml_node NamedShootout(const GameCall& call) {
  const std::string id = call.Parameter("ShootoutId");
  const auto shootout = call.Kept("GetShootoutList").child("ShootoutList").find_child_by_attribute("Id", id.c_str());
  if (!shootout) throw GameError{kNotFound, "no shootout " + id};
  return shootout;
}

}  // namespace

void AddShootout(GameCall& call, pugi::xml_node response) {
  response.append_copy(NamedShootout(call)).set_name("Shootout");
}

void JoinShootout(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("ShootoutSectionId");
  const auto section = NamedShootout(call).child("Sections").find_child_by_attribute("Id", id.c_str());
  auto state = call.Kept("GetShootout").child("ShootoutPlayerResults").child("PlayerState");
  const bool canJoin = section && state.attribute("Status").value() == std::string("NotJoined");
  const char* balance = section.attribute("EntryFeeType").value() == std::string("Credits") ? "Credits" : "Coins";
  if (!canJoin || !Pay(*call.player, balance, section.attribute("EntryFee").as_int())) {
    throw GameError{kNotFound, "the player can't join"};
  }
  Set(state, "Status", "PendingStart");
  Set(state, "SectionId", id);
  AdvanceGoals(call.world, *call.player, "EVENT_ENTER_SHOWDOWN");
  const auto profile = call.player->profile.first_child();
  Set(response, "Credits", profile.attribute("Credits").as_int());
  Set(response, "Coins", profile.attribute("Coins").as_llong());
}

// Everything between what was redeemed and what can be.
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
