#include "Rewards.h"

#include <algorithm>

#include "Experience.h"
#include "Purse.h"
#include "common/Xml.h"
#include "store/Belongings.h"

namespace {

std::string TierOfPack(const std::string& code) {
  for (const char* tier : {"Bronze", "Silver", "Gold", "Platinum"}) {
    std::string name = tier;
    for (char& c : name) c = static_cast<char>(std::toupper(static_cast<unsigned char>(c)));
    if (code.ends_with(name)) return tier;
  }
  return "Bronze";
}

// Three cards of the gear that there is, others with every pack. The client takes the quantity for what it has now.
void OpenPack(const World& world, Player& player, const std::string& code, pugi::xml_node packs) {
  constexpr int kCards = 3, kCardsOfAKind = 2;
  pugi::xml_document definitions;
  definitions.load_file((world.data / "media/GearItems.xml").c_str());
  const auto all = definitions.child("response").child("gearItems").children("gearItemDef");
  const std::vector<pugi::xml_node> gear(all.begin(), all.end());
  auto pack = packs.append_child("e");
  Set(pack, "SponsorCode", "");
  Set(pack, "PackTier", TierOfPack(code));
  Set(pack, "PlayerTier", player.Tier());
  auto items = pack.append_child("GearItems");
  for (int card = 0; card < kCards && !gear.empty(); ++card) {
    const std::string gearCode = gear[player.cardsDrawn++ % gear.size()].attribute("gearCode").value();
    auto item = items.append_child("e");
    Set(item, "GearCode", gearCode);
    Set(item, "Quantity", AddGear(world, player, gearCode, kCardsOfAKind));
  }
}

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
  if (type == "AddXp") AddExperience(player, quantity);
  if (type == "AddGear") AddGear(world, player, code, quantity);
  if (type == "AddItem") GiveItem(world, player, code, quantity);
  if (type == "AddApparelPack") {
    auto packs = reward.append_child("GearPacks");
    for (int i = 0; i < quantity; ++i) OpenPack(world, player, code, packs);
  }
}

