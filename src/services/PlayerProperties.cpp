/*
 * Turns a player's state into flat maps of text for analytics. `OfEvents` builds a small fixed
 * set, while `OfUser` starts from a larger one and lets the helpers add gear, balls and clubs to
 * the same map. The helpers write by key, so a later write to the same key replaces the earlier
 * one. Most values come straight from the player, but club classes are looked up in the equipment
 * definitions and the referral count comes from the client session.
 */
#include "services/PlayerProperties.h"

#include "core/strings/LanguageId.h"
#include "engine/data/Conversion.h"
#include "net/transport/ClientSession.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/Player.h"

namespace PlayerProperties {
// Several keys differ from those in `OfUser` for the same value, such as "l" and "PlayerLevel" for
// the level, so a renamed key must be changed in the right map. "UtcCreated" is in Unix seconds:
// 1,600,000,000,000 milliseconds become 1600000000.
Properties OfEvents(const Player& player) {
  return {{"Username", player.username},
          {"l", ToText(player.level)},
          {"PlayerTier", NameOf(player.tier)},
          {"PlayerNationStatus", player.isVipClubMember ? "1" : "0"},
          {"PlayerCurrentBalance", ToText(player.credits)},
          {"UtcCreated", ToText(player.memberSince.ToUnixMilliseconds() / 1000)},
          {"IsDirectPayer", ToText(player.isDirectPayer)},
          {"CountryClubMember", ToText(player.csCountryClubId)},
          {"PlayerCoinBalance", ToText(player.coins)},
          {"PlayerWeeklyCoinEarned", ToText(player.weeklyCoinEarnings)},
          {"PlayerDivision", ToText(player.currentWeeklyDivision)},
          {"PlayerDivisionGroup", ToText(player.currentDivisionGroup)},
          {"PlayerLanguage", NameOf(player.prefferedLanguage)}};
}

// Gives "0" both when the player has no such item and when the item has no count of shots.
static std::string ShotsLeft(const Player& player, PowerUpDef::BenefitType aid) {
  const PowerUpItem* item = player.GetPowerUpItemByBenefitType(aid);
  return ToText(item ? item->shotsLeft.value_or(0) : 0);
}

// The group is the first part of each key, so the abilities and the appearance gear can share one
// map: "ApparelAbilities" gives "ApparelAbilitiesHat", "ApparelAppearance" gives
// "ApparelAppearanceHat".
static void AddGear(Properties& properties, const Player& player, const std::string& group,
                    const PlayerEquippedGear& gear) {
  // Joins a gear code and its level: code "cap" at level 3 becomes "cap_3". Gear without a
  // progress entry counts as level 0, so "cap_0". If a code is listed twice, the last entry
  // decides.
  const auto info = [&](const std::string& code) {
    std::int32_t level = 0;
    for (const auto& piece : player.playerGearProgress.allGearProgressData) {
      if (piece.gearCode == code) level = piece.gearLevel;
    }
    return code + "_" + ToText(level);
  };
  properties[group + "Hat"] = info(gear.headwearCode);
  properties[group + "Glove"] = info(gear.gloveCode);
  properties[group + "Shoe"] = info(gear.footwearCode);
  properties[group + "Shirt"] = info(gear.shirtCode);
  properties[group + "Pants"] = info(gear.pantsCode);
}

// Writes all ball sets into one text and the equipped set into two properties of its own. Sets "a"
// with 3 balls and "b" with 5 give "{a: 3, b: 5, }", with a separator after the last set too.
// Without any sets the text is "{}".
static void AddBalls(Properties& properties, const Player& player) {
  std::string all = "{";
  for (const BallSetItem& balls : player.ballSetItems) {
    all += balls.id + ": " + ToText(balls.ballCount) + ", ";
    if (!balls.isEquipped) continue;
    properties["EquippedBall"] = balls.id;
    // One less than the count in the inventory text: an equipped set of 5 balls is written as 4
    // here.
    properties["EquippedBallCount"] = ToText(balls.ballCount - 1);
  }
  properties["PremiumBallInventory"] = all + "}";
}

// Writes one property per kind of equipped club. A kind without an equipped club gets no key at
// all, so readers of the map can't rely on its presence.
static void AddClubs(Properties& properties, const Player& player) {
  // Some classes share a property: "PW" goes with the irons and "AW" with "LW". When two equipped
  // clubs share one, the later club in the player's list is kept.
  static const std::map<std::string, const char*, std::less<>> keys{
      {"Driver", "EquippedDriver"}, {"Wood", "EquippedWood"}, {"Hybrid", "EquippedHybrid"},
      {"Iron", "EquippedIrons"},    {"PW", "EquippedIrons"},  {"AW", "EquippedLW"},
      {"LW", "EquippedLW"},         {"SW", "EquippedSW"},     {"P", "EquippedPutter"}};
  for (const ClubItem& club : player.clubItems) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
    // A club without a definition gets the end iterator, just like a class that isn't in the
    // table, so one test below skips both.
    const auto key = def ? keys.find(def->clubClass) : keys.end();
    if (club.isEquipped && key != keys.end()) properties[key->second] = club.id + (club.isRental ? "_Rent" : "_Own");
  }
}

Properties OfUser(const Player& player) {
  using enum PowerUpDef::BenefitType;
  Properties properties{{"Username", player.username},
                        {"PlayerLevel", ToText(player.level)},
                        {"PlayerTier", NameOf(player.tier)},
                        {"PlayerDivision", ToText(player.currentWeeklyDivision)},
                        {"PlayerGroup", ToText(player.currentDivisionGroup)},
                        {"IsDirectPayer", ToText(player.isDirectPayer)},
                        {"CoinBalance", ToText(player.coins)},
                        {"CreditBalance", ToText(player.credits)},
                        {"WeeklyCoinEarned", ToText(player.weeklyCoinEarnings)},
                        {"CCPassBalance", ToText(player.passCount)},
                        {"IsVipClubMember", ToText(player.isVipClubMember)},
                        {"IsPremierMember", ToText(player.hasPremierMembership)},
                        {"CourseNotebook", player.ownsCourseNotebook ? "Owned" : "Unowned"},
                        {"DoraVezShotsLeft", ShotsLeft(player, DoraVez)},
                        {"RuvizuDidShotsLeft", ShotsLeft(player, RuvizuDid)},
                        {"ConsecutiveDaysPlayed", ToText(player.consecutiveDaysPlayedCount)},
                        {"FriendCount", ToText(player.numFriends)},
                        {"ReferralCount", ToText(ClientSession::Instance().friendReferralCount)},
                        {"CountryClubMember", ToText(player.csCountryClubId)},
                        {"CountryClubRole", NameOf(player.clubTitle)}};
  AddGear(properties, player, "ApparelAbilities", player.playerEquippedGear);
  // Without a separate appearance these keys are left out, not filled with the abilities gear.
  if (player.apparelAppearanceEnabled) AddGear(properties, player, "ApparelAppearance", player.playerAppearanceGear);
  AddBalls(properties, player);
  AddClubs(properties, player);
  return properties;
}
}  // namespace PlayerProperties
