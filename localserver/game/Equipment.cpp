#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Purse.h"
#include "world/Rewards.h"

namespace {

void Charge(Player& player, const char* balance, int price) {
  if (!Pay(player, balance, price)) throw GameError{kNotFound, "too little money"};
}

pugi::xml_document LoadGear(const GameCall& call) {
  pugi::xml_document document;
  document.load_file((call.world.data / "media/Gear.xml").c_str());
  return document;
}

// The price of a level depends on how rare the gear is.
pugi::xml_node UpgradeCost(const pugi::xml_node& config, const std::string& code, const char* level) {
  const auto gear = config.child("gearDefs").find_child_by_attribute("code", code.c_str());
  const std::string rarity = gear.attribute("itemRarity").value();
  const std::string list = "upgradeCosts" + (rarity == "Common" ? std::string() : rarity);
  return config.child(list.c_str()).find_child_by_attribute("level", level);
}

}  // namespace

void EquipBag(GameCall& call, pugi::xml_node) {
  for (auto bag : call.player->profile.first_child().child("BagIds").children("e")) {
    Set(bag, "IsEquipped", call.Parameter("BagId") == bag.attribute("BagId").value());
  }
}

void UpgradeGear(GameCall& call, pugi::xml_node response) {
  const std::string code = call.Parameter("GearCode");
  auto gear = call.Kept("GetGearProgress").child("GearProgress").find_child_by_attribute("GearCode", code.c_str());
  const auto document = LoadGear(call);
  const auto cost = UpgradeCost(document.child("gearConfig"), code, gear.attribute("Level").value());
  const int cards = gear.attribute("CardCount").as_int() - cost.attribute("cardCost").as_int();
  if (!cost || cards < 0) throw GameError{kNotFound, "no upgrade of " + code};
  Charge(*call.player, "Coins", cost.attribute("coinCost").as_int());
  Set(gear, "Level", gear.attribute("Level").as_int() + 1);
  Set(gear, "CardCount", cards);
  Set(response, "GearCode", code);
  Set(response, "GearLevel", gear.attribute("Level").as_int());
  Set(response, "GearCardCount", cards);
  Set(response, "Coins", call.player->profile.first_child().attribute("Coins").as_llong());
}

void PurchaseShopGear(GameCall& call, pugi::xml_node response) {
  const std::string code = call.Parameter("GearCode");
  auto items = call.Kept("GetAvailableShopGear").child("ShopGearItems");
  const auto item = items.find_child_by_attribute("GearCode", code.c_str());
  const int left = item.attribute("ItemsRemaining").as_int();
  if (!left) throw GameError{kNotFound, "not for sale: " + code};
  Charge(*call.player, "Credits", item.attribute("Price").as_int());
  AddGear(call.world, *call.player, code, 1);
  Set(item, "ItemsRemaining", left - 1);
  response.append_copy(items);
}

void SetEquippedBallEffect(GameCall& call, pugi::xml_node response) {
  Set(response, "BallEffectCount", 0);
  for (auto effect : call.Kept("GetBallEffects").child("BallEffects").children()) {
    const bool isChosen = call.Parameter("BallEffectCode") == effect.attribute("Code").value();
    Set(effect, "IsEquipped", isChosen);
    if (!isChosen) continue;
    const std::string country = call.Parameter("BallEffectSubCode");
    if (!country.empty()) Set(effect, "SubCode", country);
    Set(response, "BallEffectCount", effect.attribute("Count").as_int());
  }
}

void ActivateSponsorship(GameCall& call, pugi::xml_node response) {
  constexpr std::int64_t kMinute = 60'000;
  const auto document = LoadGear(call);
  const auto settings = document.child("gearConfig").child("sponsorshipSettings");
  Charge(*call.player, "Credits", settings.attribute("activationCost").as_int());
  const std::int64_t end = UtcMilliseconds() + settings.attribute("duration").as_int() * kMinute;
  auto profile = call.player->profile.first_child();
  for (auto target : {profile, response}) {
    Set(target, "ActiveSponsorCode", call.Parameter("ActiveSponsorCode"));
    Set(target, "UtcActiveSponsorshipEnd", WriteDate(end));
    Set(target, "UtcNextSponsorshipUnlock", WriteDate(end + settings.attribute("cooldown").as_int() * kMinute));
  }
  Set(response, "Credits", profile.attribute("Credits").as_int());
}

void UsePass(GameCall& call, pugi::xml_node) {
  auto profile = call.player->profile.first_child();
  const int passes = profile.attribute("PassCount").as_int();
  if (!passes) throw GameError{kNotFound, "no pass is left"};
  Set(profile, "PassCount", passes - 1);
}

// A game for coins brings one pack of apparel, which the player can exchange for another.
void GetSponsorPack(GameCall& call, pugi::xml_node response) {
  const std::string game = call.Parameter("GameId");
  auto packs = call.Kept("SponsorPacks");
  auto reward = packs.find_child_by_attribute("GameId", game.c_str());
  if (!reward) {
    reward = packs.append_child("e");
    Set(reward, "GameId", game);
    Set(reward, "Type", "AddApparelPack");
    Set(reward, "Code", "JEX_APPAREL_PACK_BRONZE");
    Grant(call.world, *call.player, reward);
  }
  response.append_copy(reward.child("GearPacks").first_child()).set_name("SponsorPack");
}

void RerollSponsorPack(GameCall& call, pugi::xml_node response) {
  constexpr int kPrice = 200;
  auto packs = call.Kept("SponsorPacks");
  const auto reward = packs.find_child_by_attribute("GameId", call.Parameter("GameId").c_str());
  if (!reward) throw GameError{kNotFound, "no pack to exchange"};
  Charge(*call.player, "Coins", kPrice);
  packs.remove_child(reward);
  GetSponsorPack(call, response);
  Set(response, "ReRollCost", kPrice);
  Set(response, "Coins", call.player->profile.first_child().attribute("Coins").as_llong());
}
