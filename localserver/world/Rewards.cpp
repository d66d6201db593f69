#include "Rewards.h"

#include <algorithm>

#include "Experience.h"
#include "Gear.h"
#include "Purse.h"
#include "common/Xml.h"
#include "store/Belongings.h"

namespace {

void GiveItem(const World& world, Player& player, const std::string& id, int quantity) {
  const Catalogue catalogue(world.data / "media");
  const Ware* ware = catalogue.Find(id);
  if (ware && CanBeOwned(*ware)) Give(world, player, *ware, quantity);
}

}  // namespace

void Grant(const World& world, Player& player, pugi::xml_node reward) {
  const std::string type = reward.attribute("Type").value(), code = reward.attribute("Code").value();
  const int quantity = std::max(reward.attribute("Quantity").as_int(), 1);
  if (type == "AddCredits") AddCredits(player, quantity);
  if (type == "AddCoins") AddCoins(player, quantity);
  if (type == "AddSpins") AddToProfile(player, "CoinSpinCount", quantity);
  if (type == "AddScratchers") AddToProfile(player, "CoinScratcherCount", quantity);
  if (type == "AddXp") AddExperience(world, player, quantity);
  if (type == "AddGear") AddGear(world, player, code, quantity);
  if (type == "AddItem") GiveItem(world, player, code, quantity);
  if (type == "AddApparelPack") {
    auto packs = reward.append_child("GearPacks");
    for (int i = 0; i < quantity; ++i) OpenPack(world, player, code, packs.append_child("e"));
  }
}
