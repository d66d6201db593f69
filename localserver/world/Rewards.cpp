/*
 * Hands out what players win or buy. Grant reads a reward element and picks the kind of gift by
 * its type; items go on to Provide through the catalogue, and Provide resolves a ware into its
 * parts, levels or belongings.
 */
#include "Rewards.h"

#include <algorithm>

#include "Experience.h"
#include "Gear.h"
#include "Purse.h"
#include "store/Belongings.h"

namespace localserver {

namespace {

// Adds just the experience that is missing: with 120 of 200 points, 80. Provide calls this once
// for each level, so each call reads the profile as the previous one has left it.
void ReachNextLevel(const World& world, Player& player) {
  const auto profile = player.profile.first_child();
  AddExperience(world, player,
                profile.attribute("ExperienceRequiredNextLevel").as_int() - profile.attribute("Experience").as_int());
}

void GiveItem(const World& world, Player& player, const std::string& id, int quantity) {
  const Catalogue catalogue(world);
  // An id that the catalogue doesn't know gives nothing.
  if (const Ware* ware = catalogue.Find(id)) Provide(world, player, *ware, quantity);
}

}  // namespace

void Provide(const World& world, Player& player, const Ware& ware, int count) {
  if (ware.type == "Bundle") {
    for (const Ware& content : ware.contents) Give(world, player, content, 1);
  } else if (ware.Benefit() == "LevelUp") {
    for (int i = 0; i < count; ++i) ReachNextLevel(world, player);
  } else if (CanBeOwned(ware)) {
    Give(world, player, ware, count);
  }
}

void Grant(const World& world, Player& player, pugi::xml_node reward) {
  const std::string type = reward.attribute("Type").value(), code = reward.attribute("Code").value();
  // A missing, zero or negative quantity counts as 1.
  const int quantity = std::max(reward.attribute("Quantity").as_int(), 1);
  // The type matches at most one of these lines; an unknown type grants nothing.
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

}  // namespace localserver
