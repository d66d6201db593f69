/*
 * Redeems an invitation code and rewards both sides. AwardReferralBonuses checks the request
 * first, then notes the code on the new player and raises its owner's count. For each of the two,
 * GrantReferralAwards goes through the award table and grants the rows that fit the receiver's
 * role, count and level.
 */
#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Purse.h"
#include "world/Rewards.h"

namespace localserver {

namespace {

constexpr int kFirstLevelWithoutCode = 20;
constexpr const char* kReferralCount = "CompletedFriendReferralCount";

int ReferralLevelOf(const Player& player) { return player.profile.first_child().attribute("Level").as_int(1); }

// `grantTo` is "friend" for the new player, and "player" for the owner of the code.
void GrantReferralAwards(const World& world, Player& receiver, std::string_view grantTo, long long referralCount) {
  const auto& table = Definitions(world.data / "media/InvitationAwards.xml");
  pugi::xml_document rewards;
  const int level = ReferralLevelOf(receiver);
  for (const auto award : table.child("InvitationAwards").children("award")) {
    // The count has to match exactly: an award for 5 referrals is granted at a count of 5 and not
    // again at 6.
    const bool isMeant =
        award.attribute("grantTo").value() == grantTo && award.attribute("referralCount").as_int() == referralCount;
    // Both bounds are inclusive. A missing one reads as 0, so an award without maxLevel reaches
    // nobody of level 1 or above.
    if (!isMeant || level < award.attribute("minLevel").as_int() || level > award.attribute("maxLevel").as_int())
      continue;
    auto reward = rewards.append_child("e");
    Set(reward, "Type", "AddItem");
    Set(reward, "Code", award.attribute("code").value());
    Set(reward, "Quantity", award.attribute("quantity").as_int());
    Grant(world, receiver, reward);
  }
}

}  // namespace

void AwardReferralBonuses(GameCall& call, pugi::xml_node) {
  Player* referrer = call.world.FindByNumber(call.Parameter("Code"));
  const auto referral = call.Kept("Referral");
  if (!referrer || referrer == call.player) throw GameError{kNotFound, "the code is not another player's"};
  if (referral.attribute("Code")) throw GameError{kNotFound, "a code was redeemed before"};
  // Level 19 may still redeem a code, level 20 may not.
  if (ReferralLevelOf(*call.player) >= kFirstLevelWithoutCode) throw GameError{kNotFound, "the player is not new"};

  // Written before the grants, as this attribute is what refuses a second code.
  Set(referral, "Code", referrer->csUserId);
  GrantReferralAwards(call.world, *call.player, "friend", 1);
  // The argument is evaluated before the call, so the count is already raised when the owner's
  // awards are chosen.
  GrantReferralAwards(call.world, *referrer, "player", AddToProfile(*referrer, kReferralCount, 1));
}

void GetInvitationInfo(GameCall& call, pugi::xml_node response) {
  Set(response, kReferralCount, call.player->profile.first_child().attribute(kReferralCount).as_int());
}

}  // namespace localserver
