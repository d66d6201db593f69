#include "world/Gear.h"

#include <algorithm>
#include <cmath>

#include "common/Xml.h"
#include "game/Answers.h"
#include "game/CoinGames.h"
#include "world/Achievements.h"
#include "world/Prepared.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr std::int64_t kMinute = 60'000;

void PayForGear(Player& player, const char* balance, int price) {
  if (!Pay(player, balance, price)) throw GameError{kNotFound, "too little money"};
}

// Players who don't want to wait pay for the remaining share of the waiting time.
int PriceOfSponsorship(const Player& player, const pugi::xml_node& terms) {
  const auto next = player.profile.first_child().attribute("UtcNextSponsorshipUnlock");
  const std::int64_t left = next ? ReadDate(next.value()) - UtcMilliseconds() : 0;
  if (left <= 0) return 0;
  const double share = double(left) / kMinute / terms.attribute("cooldown").as_double();
  const int price = int(std::ceil(share * terms.attribute("activationCost").as_double()));
  return std::clamp(price, terms.attribute("proratedCostMin").as_int(), terms.attribute("proratedCostMax").as_int());
}

pugi::xml_node AddSponsorPack(GameCall& call) {
  auto award = call.Kept("SponsorPacks").append_child("e");
  Set(award, "GameId", call.Parameter("GameId"));
  award.append_copy(call.Kept("GetGearProgress").child("GearProgress"));
  OpenPack(call.world, *call.player, "JEX_APPAREL_PACK_BRONZE", award.append_child("SponsorPack"));
  return award;
}

}  // namespace

void GetGearProgress(GameCall& call, pugi::xml_node response) {
  Player& owner = call.Parameter("UserId").empty() ? *call.player : call.OtherPlayer("UserId");
  response.remove_children();  // the prepared reply is the caller's own
  response.append_copy(Kept(call.world, owner, "GetGearProgress").child("GearProgress"));
}

void UpgradeGear(GameCall& call, pugi::xml_node response) {
  const std::string code = call.Parameter("GearCode");
  const auto gear = FindGear(call.world, *call.player, code);
  const GearRules rules(call.world);
  const auto cost = rules.UpgradeCost(code, gear.attribute("Level").as_int());
  const int cards = gear.attribute("CardCount").as_int() - cost.attribute("cardCost").as_int();
  if (!cost || cards < 0) throw GameError{kNotFound, "no upgrade of " + code};
  PayForGear(*call.player, "Coins", cost.attribute("coinCost").as_int());
  Set(gear, "Level", gear.attribute("Level").as_int() + 1);
  Set(gear, "CardCount", cards);
  Set(response, "GearCode", code);
  Set(response, "GearLevel", gear.attribute("Level").as_int());
  Set(response, "GearCardCount", cards);
  Set(response, "Coins", call.player->profile.first_child().attribute("Coins").as_llong());
}

void GetAvailableShopGear(GameCall& call, pugi::xml_node response) {
  // When the refresh is due, the stock is reset to the sample data.
  const std::int64_t refresh = ReadDate(call.Kept("GetAvailableShopGear").attribute("UtcNextItemRefreshTime").value());
  if (refresh <= UtcMilliseconds()) call.player->replies.erase("GetAvailableShopGear");
  const auto offers = call.Kept("GetAvailableShopGear");
  const GearRules rules(call.world);
  for (const auto offer : offers.child("ShopGearItems").children()) {
    const std::string code = offer.attribute("GearCode").value();
    const auto held = FindGear(call.world, *call.player, code);
    Set(offer, "MaxLevelReached", held && !rules.UpgradeCost(code, held.attribute("Level").as_int()));
  }
  Set(response, "UtcNextItemRefreshTime", offers.attribute("UtcNextItemRefreshTime").value());
  response.remove_children();
  response.append_copy(offers.child("ShopGearItems"));
}

void PurchaseShopGear(GameCall& call, pugi::xml_node response) {
  const std::string code = call.Parameter("GearCode");
  auto items = call.Kept("GetAvailableShopGear").child("ShopGearItems");
  const auto item = items.find_child_by_attribute("GearCode", code.c_str());
  const int left = item.attribute("ItemsRemaining").as_int();
  if (!left) throw GameError{kNotFound, "not for sale: " + code};
  PayForGear(*call.player, "Credits", item.attribute("Price").as_int());
  AddGear(call.world, *call.player, code, 1);
  Set(item, "ItemsRemaining", left - 1);
  response.append_copy(items);
}

void ActivateSponsorship(GameCall& call, pugi::xml_node response) {
  const GearRules rules(call.world);
  const std::string code = call.Parameter("ActiveSponsorCode");
  if (!rules.IsUnlocked(*call.player, code)) throw GameError{kNotFound, "no such sponsor is unlocked: " + code};
  if (!ActiveSponsorOf(*call.player).empty()) throw GameError{kNotFound, "a sponsorship is running"};
  PayForGear(*call.player, "Credits", PriceOfSponsorship(*call.player, rules.Terms()));
  const std::int64_t end = UtcMilliseconds() + rules.Terms().attribute("duration").as_int() * kMinute;
  const auto profile = call.player->profile.first_child();
  for (const auto target : {profile, response}) {
    Set(target, "ActiveSponsorCode", code);
    Set(target, "UtcActiveSponsorshipEnd", WriteDate(end));
    Set(target, "UtcNextSponsorshipUnlock", WriteDate(end + rules.Terms().attribute("cooldown").as_int() * kMinute));
  }
  AddToAchievement(call.world, *call.player, "SPONSORSHIP_DEAL", 1);
  Set(response, "Credits", profile.attribute("Credits").as_int());
}

// A game for coins brings one pack of apparel, which the player can exchange for another.
void GetSponsorPack(GameCall& call, pugi::xml_node response) {
  const std::string game = call.Parameter("GameId");
  auto award = call.Kept("SponsorPacks").find_child_by_attribute("GameId", game.c_str());
  if (!award && !HasPlayedForCoins(call, game)) throw GameError{kNotFound, "no such coin game has ended"};
  if (!award) award = AddSponsorPack(call);
  response.append_copy(award.child("SponsorPack"));
}

void RerollSponsorPack(GameCall& call, pugi::xml_node response) {
  constexpr int kPrice = 200;
  auto packs = call.Kept("SponsorPacks");
  const auto award = packs.find_child_by_attribute("GameId", call.Parameter("GameId").c_str());
  if (!award) throw GameError{kNotFound, "no pack to exchange"};
  PayForGear(*call.player, "Coins", kPrice);
  TakePackBack(call.world, *call.player, award.child("SponsorPack"), award.child("GearProgress"));
  packs.remove_child(award);
  response.append_copy(AddSponsorPack(call).child("SponsorPack"));
  Set(response, "ReRollCost", kPrice);
  Set(response, "Coins", call.player->profile.first_child().attribute("Coins").as_llong());
}

}  // namespace localserver
