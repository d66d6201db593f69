/*
 * Works out what a player's apparel does and keeps count of the pieces they hold. Statistics of
 * the worn pieces become help for strokes and percentages for rewards, while packs bring cards,
 * reputation and sometimes coins. The rules come from shared definitions; cards and levels are in
 * the player's kept reply "GetGearProgress", and outfit, reputation and sponsor in the profile.
 * OpenPack writes what it gave into the pack's node, and TakePackBack reads the same attributes to
 * undo it, so the two must change together.
 */
#include "Gear.h"

#include <algorithm>
#include <limits>
#include <map>
#include <vector>

#include "Achievements.h"
#include "Goals.h"
#include "Prepared.h"
#include "Purse.h"
#include "common/Definitions.h"
#include "common/Xml.h"

namespace localserver {

namespace {

// A pack draws up to `pieces` different pieces and gives `cardsOfEach` cards of each. Gold brings
// 4 * 3 = 12 cards, Platinum 5 * 5 and 5 more for the unsponsored piece, which makes 30.
struct PackKind {
  const char *ending, *tier;  // end of the pack's code; name in replies
  std::size_t pieces;
  int cardsOfEach, reputation;
  bool hasUnsponsored;  // one more piece, which no sponsor makes
};
// The first entry also stands in for codes with an unknown ending, so the smallest pack has to
// stay in front.
constexpr PackKind kPackKinds[] = {{"BRONZE", "Bronze", 2, 1, 20, false},
                                   {"SILVER", "Silver", 3, 2, 50, false},
                                   {"GOLD", "Gold", 4, 3, 140, false},
                                   {"PLATINUM", "Platinum", 5, 5, 320, true},
                                   {"MAXEPIC", "MaxEpic", 5, 8, 600, true}};

const PackKind& KindOfPack(const std::string& code) {
  const auto found =
      std::ranges::find_if(kPackKinds, [&](const PackKind& kind) { return code.ends_with(kind.ending); });
  return found == std::end(kPackKinds) ? kPackKinds[0] : *found;
}

// Pieces are drawn in turn, so that tests are repeatable and players get every piece at some time.
template <class Filter>
void DrawPieces(const GearRules& rules, std::size_t& turn, std::size_t count, const Filter& fits,
                std::vector<std::string>& drawn) {
  // The order of the document decides the order of drawing. The list depends on the filter, so the
  // same turn can mean another piece for another sponsor.
  std::vector<std::string> codes;
  for (const auto piece : rules.Pieces().children("gearDef")) {
    const std::string code = piece.attribute("code").value();
    if (!code.starts_with("Default") && fits(piece.attribute("sponsor").value())) codes.push_back(code);
  }
  // With 5 fitting codes and a turn of 3, a draw of three takes the indexes 3, 4 and 0 and leaves
  // the turn at 6. The limit keeps a piece from being drawn twice in one call, and the modulo from
  // dividing by zero when nothing fits.
  for (std::size_t i = 0; i < std::min(count, codes.size()); ++i) {
    drawn.push_back(codes[turn++ % codes.size()]);
  }
}

// Empty for a club whose class isn't in the table, and also for an unknown id, since a null node
// has an empty class. HelpOfGear takes the empty result as a putter.
const char* DistanceStatisticOf(const World& world, const std::string& clubId) {
  static const std::map<std::string, const char*> statistics = {
      {"Driver", "distanceDrivers"}, {"Wood", "distanceWoods"}, {"Hybrid", "distanceHybrids"},
      {"Iron", "distanceIrons"},     {"PW", "distanceWedges"},  {"SW", "distanceWedges"},
      {"LW", "distanceWedges"}};
  const auto& clubs = Definitions(world.data / "media/clubs.xml");
  const auto club = clubs.find_node([&](const pugi::xml_node& node) { return clubId == node.attribute("id").value(); });
  const auto found = statistics.find(club.attribute("clubClass").value());
  return found == statistics.end() ? "" : found->second;
}

// The first points bring the most. The client shows distances by the same curve.
double ReachForPoints(double points) {
  // The widths follow each other and aren't totals: 20 points fill the first two steps and a fifth
  // of the third, so the reach is 1 + 0.03 + 0.04 + 0.01 = 1.08. From 40 points on it stays at
  // 1.12.
  constexpr std::pair<double, double> kSteps[] = {{5, 0.03}, {10, 0.04}, {25, 0.05}};  // {points, gain}
  double reach = 1;
  for (const auto& [width, gain] : kSteps) {
    // Once the points are used up, the remainder turns negative, and the clamp makes the later
    // steps add nothing.
    reach += gain * std::clamp(points / width, 0.0, 1.0);
    points -= width;
  }
  return reach;
}

// Sums one statistic over the outfit, in which each attribute's value is the code of a worn piece.
// The piece's level comes from the player's progress, its numbers from the rules. A piece without
// a matching level adds 0.
double StatisticOfGear(const World& world, Player& player, const std::string& statistic) {
  constexpr double kBoostedSet = 1.15;
  const GearRules rules(world);
  const auto profile = player.profile.first_child();
  const auto isBoosted = [&](const pugi::xml_node& set) {
    return std::string_view(set.child_value()) == profile.attribute("GearStatBoostName").value();
  };
  double points = 0;
  for (const auto worn : profile.child("EquippedGear").attributes()) {
    const auto piece = rules.Pieces().find_child_by_attribute("code", worn.value());
    const char* level = FindGear(world, player, worn.value()).attribute("Level").value();
    const auto stats = piece.child("levels").find_child_by_attribute("level", level).child("gearStats");
    // The boost is decided for each piece alone and doesn't need the whole set: 10 points of a
    // piece from the boosted set count as 11.5.
    points += stats.attribute(statistic.c_str()).as_double() *
              (piece.child("setBonuses").find_child(isBoosted) ? kBoostedSet : 1);
  }
  return points;
}

}  // namespace

// Keeps a reference and copies nothing, so the document must outlive this object.
GearRules::GearRules(const World& world) : document(Definitions(world.data / "media/Gear.xml")) {}

// Null also for unknown pieces and for those that aren't upgradeable. OpenPack reads null as "more
// cards are of no use".
pugi::xml_node GearRules::UpgradeCost(const std::string& gearCode, int level) const {
  const auto piece = Pieces().find_child_by_attribute("code", gearCode.c_str());
  if (!piece.attribute("upgradeable").as_bool()) return {};
  const std::string rarity = piece.attribute("itemRarity").value();
  // Common pieces use the plain list "upgradeCosts"; other rarities append their name to it.
  const std::string list = "upgradeCosts" + (rarity == "Common" ? std::string() : rarity);
  return Config().child(list.c_str()).find_child_by_attribute("level", std::to_string(level).c_str());
}

// Needs the sponsors in ascending order of required reputation. If index 1 requires 100 and index
// 2 requires 300, a reputation of 150 gives 1 + 50 / 200 = 1.25.
double GearRules::UnlockProgress(const Player& player) const {
  const double reputation = player.profile.first_child().attribute(kSponsorReputation).as_double();
  double progress = 0, reached = 0;
  for (const auto sponsor : Config().child("sponsorDefs").children("sponsorDef")) {
    const double required = sponsor.attribute("reputationRequired").as_double();
    // Past the first sponsor, the reputation is at least `reached` here, so the divisor is above
    // zero.
    if (reputation < required) return progress + (reputation - reached) / (required - reached);
    progress = sponsor.attribute("index").as_double();
    reached = required;
  }
  return progress;
}

// A fraction isn't enough: at 1.9, the sponsor with index 2 is still locked. Codes without a
// definition count as locked, too.
bool GearRules::IsUnlocked(const Player& player, const std::string& sponsorCode) const {
  const auto sponsor = Config().child("sponsorDefs").find_child_by_attribute("code", sponsorCode.c_str());
  return sponsor && sponsor.attribute("index").as_double() <= UnlockProgress(player);
}

std::string ActiveSponsorOf(const Player& player) {
  const auto profile = player.profile.first_child();
  const auto end = profile.attribute("UtcActiveSponsorshipEnd");
  // A sponsorship without an end doesn't run out. One that ends at this very millisecond is over.
  return end && ReadDate(end.value()) <= UtcMilliseconds() ? "" : profile.attribute("ActiveSponsorCode").value();
}

// Null if the player has no entry for the piece. Changes to the result go straight into the
// player's kept reply.
pugi::xml_node FindGear(const World& world, Player& player, const std::string& code) {
  return Kept(world, player, "GetGearProgress").child("GearProgress").find_child_by_attribute("GearCode", code.c_str());
}

// `cards` may be negative, as when a pack is taken back, but the count doesn't fall below 0. A new
// entry starts at level 1 and counts for the achievement once; TakePackBack lowers the achievement
// again when it removes an entry.
void AddGear(const World& world, Player& player, const std::string& code, int cards) {
  auto gear = FindGear(world, player, code);
  if (!gear) {
    gear = ChildOrNew(Kept(world, player, "GetGearProgress"), "GearProgress").append_child("e");
    Set(gear, "GearCode", code);
    Set(gear, "Level", 1);
    AddToAchievement(world, player, "LOOKING_GOOD", 1);
  }
  Set(gear, "CardCount", std::max(gear.attribute("CardCount").as_int() + cards, 0));
}

GearHelp HelpOfGear(const World& world, Player& player, const std::string& clubId) {
  const auto partOf = [&](const char* statistic) {
    // 12 points give 0.6, and 20 or more give the full 1.
    return std::min(0.05 * StatisticOfGear(world, player, statistic), 1.0);
  };
  const std::string distance = DistanceStatisticOf(world, clubId);
  if (distance.empty()) {
    return {.puttPrecision = partOf("puttPrecision"), .puttForgiveness = partOf("puttForgiveness")};
  }
  // Distance and spin statistics share their endings: "distanceIrons" becomes "spinIrons".
  const std::string spin = "spin" + distance.substr(std::string_view("distance").size());
  return {.reach = ReachForPoints(StatisticOfGear(world, player, distance)),
          .spin = 1 + 0.02 * StatisticOfGear(world, player, spin),
          .roughPower = partOf("surfacePowerRough")};
}

double ExperienceOfGear(const World& world, Player& player) { return StatisticOfGear(world, player, "percentXP"); }
double CoinsOfGear(const World& world, Player& player) { return StatisticOfGear(world, player, "percentCoinEarnings"); }

// The first complete set in the order of the rules wins. `setId` is written only when a set is
// complete, and the result can still be null then, if no entry suits the lowest level.
pugi::xml_node BonusesOfWornSet(const World& world, Player& player, std::string& setId) {
  constexpr int kWholeSet = 5;
  const GearRules rules(world);
  const auto outfit = player.profile.first_child().child("EquippedGear");
  for (const auto set : rules.Sets().children("setBonus")) {
    const std::string id = set.attribute("id").value();
    const auto isThisSet = [&](const pugi::xml_node& node) { return id == node.child_value(); };
    // Starts at the maximum, so that the first piece with a sponsor sets it. Levels 4, 3, 6 and 5
    // with one unsponsored piece give 3.
    int pieces = 0, lowestLevel = std::numeric_limits<int>::max();
    for (const auto worn : outfit.attributes()) {
      const auto piece = rules.Pieces().find_child_by_attribute("code", worn.value());
      if (!piece.child("setBonuses").find_child(isThisSet)) continue;
      ++pieces;
      const bool hasSponsor = std::string_view(piece.attribute("sponsor").value()) != "None";
      if (!hasSponsor) continue;  // counts towards every set, but has no levels
      lowestLevel = std::min(lowestLevel, FindGear(world, player, worn.value()).attribute("Level").as_int());
    }
    if (pieces < kWholeSet) continue;
    setId = id;
    pugi::xml_node best;
    for (const auto entry : set.child("setBonusEntries").children()) {
      const int required = entry.attribute("levelRequirement").as_int();
      // While `best` is null its requirement reads as 0, so an entry needs a requirement above 0
      // to be chosen. Of the requirements 1, 3 and 5, a lowest level of 3 picks the second.
      if (required <= lowestLevel && required > best.attribute("levelRequirement").as_int()) best = entry;
    }
    return best;
  }
  return {};
}

// A pack contains apparel of the active sponsor, or of all unlocked sponsors if none is active.
void OpenPack(const World& world, Player& player, const std::string& code, pugi::xml_node pack) {
  constexpr int kCoinsForACard = 100;
  const GearRules rules(world);
  const PackKind& kind = KindOfPack(code);
  const std::string active = ActiveSponsorOf(player);
  // With an active sponsor only its own pieces fit, without a look at whether it is unlocked.
  const auto isSender = [&](const char* maker) {
    return active.empty() ? rules.IsUnlocked(player, maker) : maker == active;
  };
  std::vector<std::string> drawn;
  std::size_t turnOfUnsponsored = player.cardsDrawn;  // a copy, so that the sponsored pieces keep their order
  DrawPieces(rules, player.cardsDrawn, kind.pieces, isSender, drawn);
  // The flag serves as the count: false draws no piece, true draws one.
  DrawPieces(
      rules, turnOfUnsponsored, kind.hasUnsponsored, [](std::string_view maker) { return maker == "None"; }, drawn);

  Set(pack, "SponsorCode", active.empty() ? std::string("None") : active);
  Set(pack, "PackTier", kind.tier);
  Set(pack, "PlayerTier", player.Tier());
  // TakePackBack subtracts this number, so it must equal what CountPack gets.
  Set(pack, "Reputation", kind.reputation);
  CountPack(world, player, kind.reputation);
  auto items = pack.append_child("GearItems");
  for (const std::string& gearCode : drawn) {
    // This must come before AddGear, which creates missing entries. Otherwise a new piece that
    // can't be upgraded would already count as maxed.
    const auto held = FindGear(world, player, gearCode);
    const bool isMaxed = held && !rules.UpgradeCost(gearCode, held.attribute("Level").as_int());
    auto item = items.append_child("e");
    Set(item, "GearCode", gearCode);
    Set(item, "Quantity", kind.cardsOfEach);
    AddGear(world, player, gearCode, kind.cardsOfEach);  // also useless ones: the client counts them, too
    if (!isMaxed) continue;
    // Three cards of a maxed piece in a Gold pack bring 300 coins. The attribute is only there
    // when coins were paid.
    Set(item, "Coins", kind.cardsOfEach * kCoinsForACard);
    AddCoins(player, kind.cardsOfEach * kCoinsForACard);
  }
}

void CountPack(const World& world, Player& player, int reputation) {
  AddToProfile(player, kSponsorReputation, reputation);
  for (const char* goal : {"DAILY_OPEN_APPAREL_BOX", "FTE_SPONSOR_PACK"}) AdvanceGoals(world, player, goal);
}

// `heldBefore` lists the gear that the player had before the pack, as entries with a "GearCode".
void TakePackBack(const World& world, Player& player, const pugi::xml_node& pack, const pugi::xml_node& heldBefore) {
  AddToProfile(player, kSponsorReputation, -pack.attribute("Reputation").as_int());
  for (const auto item : pack.child("GearItems").children()) {
    const std::string code = item.attribute("GearCode").value();
    AddGear(world, player, code, -item.attribute("Quantity").as_int());
    if (const int coins = item.attribute("Coins").as_int()) AddCoins(player, -coins);
    const auto gear = FindGear(world, player, code);
    // Only an entry that the pack itself created and that is back in its first state goes. An
    // upgraded piece stays, even with no cards left.
    const bool isUntouched = gear.attribute("Level").as_int() == 1 && !gear.attribute("CardCount").as_int();
    if (!isUntouched || heldBefore.find_child_by_attribute("GearCode", code.c_str())) continue;
    gear.parent().remove_child(gear);
    AddToAchievement(world, player, "LOOKING_GOOD", -1);
  }
}

}  // namespace localserver
