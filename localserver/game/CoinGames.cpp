#include "game/CoinGames.h"

#include <algorithm>
#include <map>
#include <vector>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "match/Matches.h"
#include "world/Boosts.h"
#include "world/Gear.h"
#include "world/Purse.h"

namespace localserver {

// Rewards of a coin game other than its prize
namespace {
// Limits the pack to the best tier that the room allows.
void CapPack(GameCall& call, const Match& match, pugi::xml_node pack) {
  static const std::vector<std::string> tiers{"Hack",       "Amateur", "Pro",        "TourPro",  "Master",
                                              "TourMaster", "Legend",  "TourLegend", "Champion", "TourChampion"};
  const auto& pools = Definitions(call.world.data / "server/game/GetRiskPools.xml");
  const auto& packs = Definitions(call.world.data / "tablet/sponsorPackConfig.xml");
  const auto rooms = pools.first_child().child("RiskPools");
  const auto pool = rooms.find_child_by_attribute("EntryFee", std::to_string(match.roomFee).c_str());
  const auto limits = packs.document_element().child("coinRoomTierLimits");
  const auto limit = limits.find_child_by_attribute("name", pool.attribute("Name").value());
  const std::string cap = limit.attribute("maxPackTier").as_string("Amateur");
  const auto rank = [](const std::string& tier) { return std::ranges::find(tiers, tier) - tiers.begin(); };
  if (rank(pack.attribute("PlayerTier").value()) > rank(cap)) Set(pack, "PlayerTier", cap);
}

// Some clothing sets give their bonus by chance, others always. A bonus that works during the game isn't granted here.
void GrantSetBonus(GameCall& call, const Match& match, pugi::xml_node award) {
  constexpr std::int64_t kHour = 3'600'000;
  constexpr const char* kBoost = "JEX_MAX_XP_BOOST";
  std::string setId;
  const auto promised = BonusesOfWornSet(call.world, *call.player, setId);
  const auto isLucky = [&](const char* chance) {
    return promised.attribute(chance) && call.world.IsLucky(promised.attribute(chance).as_double());
  };
  const std::string end = WriteDate(UtcMilliseconds() + kHour);
  if (isLucky("entryFeeRefundChance")) {
    AddCoins(*call.player, match.entryFee);
    Set(award.append_child("EogSetBonus"), "EntryFeeRefunded", match.entryFee);
  } else if (isLucky("bonusPackChance")) {
    OpenPack(call.world, *call.player, "JEX_APPAREL_PACK_BRONZE",
             award.append_child("EogSetBonus").append_child("BonusPack"));
  } else if (isLucky("triggerXpBoostChance")) {
    const auto& boosts = Definitions(call.world.data / "media/PowerUps.xml");
    const auto boost = boosts.document_element().child("powerUps").find_child_by_attribute("id", kBoost);
    GiveBoost(call.world, *call.player, boost, 1);
    auto bonus = award.append_child("EogSetBonus");
    Set(bonus, "TriggerXpBoostPowerUpCode", kBoost);
    Set(bonus, "TriggerXpBoostPowerUpUtcExpired", end);
  } else if (promised.attribute("allStatsBoost")) {
    auto bonus = award.append_child("EogSetBonus");
    for (auto target : {bonus, call.player->profile.first_child()}) Set(target, "UtcGearStatBoostExpired", end);
    Set(call.player->profile.first_child(), "GearStatBoostName", setId);
    Set(bonus, "GearStatBoostSetBonus", setId);
  }
}

// Expensive rooms give better packs; without a sponsor there is none. The previous progress is stored with the pack,
// since `RerollSponsorPack` has to restore it.
void GrantPack(GameCall& call, const Match& match, pugi::xml_node award) {
  if (ActiveSponsorOf(*call.player).empty()) return;
  award.append_copy(call.Kept("GetGearProgress").child("GearProgress"));
  auto pack = award.append_child("SponsorPack");
  constexpr int kDear = 1000;  // coins to enter
  OpenPack(call.world, *call.player, match.entryFee < kDear ? "JEX_APPAREL_PACK_BRONZE" : "JEX_APPAREL_PACK_SILVER",
           pack);
  CapPack(call, match, pack);
}

// A dropped game has returned the stakes and gives no rewards.
bool HasFinished(const Match& match, const Player& player) {
  return match.IsCoinGame() && match.phase == MatchPhase::Over && !match.isDropped && match.FindSeat(player);
}

// Granted on the first call for each game.
pugi::xml_node AwardOf(GameCall& call, const std::string& gameId) {
  auto awards = call.Kept("SponsorPacks");
  auto award = awards.find_child_by_attribute("GameId", gameId.c_str());
  if (award) return award;
  const auto match = FindMatch(call.world, gameId);
  if (!match || !HasFinished(*match, *call.player)) throw GameError{kNotFound, "no such coin game has ended"};
  Set(award = awards.append_child("e"), "GameId", gameId);
  GrantPack(call, *match, award);
  GrantSetBonus(call, *match, award);
  return award;
}
}  // namespace

bool HasPlayedForCoins(const GameCall& call, const std::string& gameId) {
  const auto match = FindMatch(call.world, gameId);
  return match && HasFinished(*match, *call.player);
}

// Repeated calls get the same reply.
void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response) {
  const auto award = AwardOf(call, call.Parameter("GameId"));
  for (const char* part : {"SponsorPack", "EogSetBonus"}) {
    if (award.child(part)) response.append_copy(award.child(part));
  }
}

void CollectMissedRewards(GameCall& call, Player& player) {
  const Fields none;
  GameCall own{.world = call.world, .courses = call.courses, .player = &player, .parameters = none};
  for (const auto& match : call.world.matches) {
    if (HasFinished(*match, player)) AwardOf(own, match->gameId);
  }
}

}  // namespace localserver
