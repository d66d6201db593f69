/*
 * Handles a player's credits, coins, gear cards and packs. Credits and coins go through Add, and
 * the sum it returns is queued as an event for the client. Pay checks the balance first and then
 * passes the negated price the same way. Grant picks the action by the type of a reward; an
 * apparel pack goes through OpenPack, which calls AddGear for each card.
 */
#include "Purse.h"

#include <algorithm>
#include <string>

#include "Prepared.h"
#include "Xml.h"
#include "store/Shop.h"

namespace {

long long Add(Player& player, const char* attribute, long long amount) {
  auto profile = player.profile.first_child();
  // A missing attribute reads as 0, so the first amount needs no special case.
  const long long sum = profile.attribute(attribute).as_llong() + amount;
  Set(profile, attribute, sum);
  return sum;
}

std::string TierOfPack(const std::string& code) {
  for (const char* tier : {"Bronze", "Silver", "Gold", "Platinum"}) {
    std::string name = tier;
    for (char& c : name) c = static_cast<char>(std::toupper(static_cast<unsigned char>(c)));
    // The code must end in capitals: "PACK_GOLD" gives "Gold", while "pack_gold" falls through to
    // "Bronze".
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
  // The copy allows access by index. The nodes point into definitions, so they are valid only
  // inside this function.
  const std::vector<pugi::xml_node> gear(all.begin(), all.end());
  auto pack = packs.append_child("e");
  Set(pack, "SponsorCode", "");
  Set(pack, "PackTier", TierOfPack(code));
  Set(pack, "PlayerTier", player.profile.first_child().attribute("TierName").as_string("Hack"));
  auto items = pack.append_child("GearItems");
  // Without any gear definitions the pack is still written, with an empty GearItems. This also
  // keeps the modulo below from dividing by zero.
  for (int card = 0; card < kCards && !gear.empty(); ++card) {
    // The counter belongs to the player, so the next pack goes on where this one stopped. With 5
    // kinds of gear and 4 cards drawn before, the indexes are 4, 0 and 1.
    const std::string gearCode = gear[player.cardsDrawn++ % gear.size()].attribute("gearCode").value();
    auto item = items.append_child("e");
    Set(item, "GearCode", gearCode);
    Set(item, "Quantity", AddGear(world, player, gearCode, kCardsOfAKind));
  }
}

}  // namespace

void AddCredits(Player& player, int amount) {
  const long long credits = Add(player, "Credits", amount);
  player.events.push_back("<e Code=\"119\" Credits=\"" + std::to_string(credits) + "\"/>");
}

void AddCoins(Player& player, long long amount) {
  const long long coins = Add(player, "Coins", amount);
  player.events.push_back("<e Code=\"145\" Coins=\"" + std::to_string(coins) + "\"/>");
}

bool Pay(Player& player, const std::string& balance, int price) {
  // The balance is compared before anything is booked, so a refusal leaves no trace and no event.
  // A price of 0 succeeds without an event too.
  if (player.profile.first_child().attribute(balance.c_str()).as_llong() < price) return false;
  if (!price) return true;
  if (balance == "Coins") {
    AddCoins(player, -price);
  } else {
    AddCredits(player, -price);
  }
  return true;
}

int AddGear(const World& world, Player& player, const std::string& code, int cards) {
  auto progress = Kept(world, player, "GetGearProgress");
  // The list must exist before the search, since appending to a null node would do nothing.
  if (!progress.child("GearProgress")) progress.append_child("GearProgress");
  auto gear = progress.child("GearProgress").find_child_by_attribute("GearCode", code.c_str());
  if (!gear) {
    gear = progress.child("GearProgress").append_child("e");
    Set(gear, "GearCode", code);
    Set(gear, "Level", 1);
    // Two cards of gear that is new to the player therefore give a CardCount of 1.
    --cards;  // the first one is worn
  }
  const int count = gear.attribute("CardCount").as_int() + cards;
  Set(gear, "CardCount", count);
  return count;
}

void Grant(const World& world, Player& player, pugi::xml_node reward) {
  const std::string type = reward.attribute("Type").value(), code = reward.attribute("Code").value();
  // A missing, zero or negative quantity counts as 1.
  const int quantity = std::max(reward.attribute("Quantity").as_int(), 1);
  if (type == "AddCredits") AddCredits(player, quantity);
  if (type == "AddCoins") AddCoins(player, quantity);
  if (type == "AddSpins") Add(player, "CoinSpinCount", quantity);
  if (type == "AddScratchers") Add(player, "CoinScratcherCount", quantity);
  if (type == "AddXp") Add(player, "Experience", quantity);
  if (type == "AddGear") AddGear(world, player, code, quantity);
  if (type == "AddItem") GiveItem(world, player, code, quantity);
  if (type == "AddApparelPack") {
    // The opened packs are written into the reward itself, so the caller finds the drawn cards
    // there.
    auto packs = reward.append_child("GearPacks");
    for (int i = 0; i < quantity; ++i) OpenPack(world, player, code, packs);
  }
}
