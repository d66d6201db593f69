/*
 * Builds the shop's wares from the game's definitions and the shop's settings, and finds them by
 * id or by part. The constructor's order matters: the sale comes first because prices are computed
 * from it as wares are added, option sets then pick their members among the finished wares, and
 * bundles come last because they copy wares with their final settings. Options and contents are
 * copies, so later changes to a ware do not reach them. The XML nodes in the wares point into
 * documents that the catalogue refers to but does not own. Sale and prices stay as they were at
 * construction.
 */
#include "store/Catalogue.h"

#include <algorithm>
#include <cstdint>
#include <cstdio>
#include <iterator>
#include <map>
#include <utility>

#include "common/Definitions.h"
#include "common/Text.h"
#include "world/World.h"

namespace localserver {

namespace {

std::string CategoryOf(const std::string& clubClass) {
  static const std::map<std::string, std::string> categories = {
      {"Driver", "Drivers"}, {"Wood", "Woods_Hybrids"}, {"Hybrid", "Woods_Hybrids"},
      {"Iron", "Irons"},     {"P", "Putters"},          {"Set", "ClubSets"}};
  const auto found = categories.find(clubClass);
  // A class that is not in the table counts as a wedge, so a new kind of club needs its own entry.
  return found == categories.end() ? "Wedges" : found->second;
}

std::string CategoryOfBoost(const std::string& benefit) {
  static const std::map<std::string, std::string> categories = {{"CountryClubTicket", "Passes"},
                                                                {"CountryClubSuperTicket", "Passes"},
                                                                {"CountryClubCourse", "Passes"},
                                                                {"PremierMembership", "Subscriptions"},
                                                                {"ZuzuBallEffects", "BallEffects"}};
  const auto found = categories.find(benefit);
  return found == categories.end() ? "Enhancements" : found->second;
}

std::string DisplayName(const pugi::xml_node& definition) {
  return definition.child("inventoryDisplay").attribute("name").value();
}

bool IsSameId(const std::string& one, const std::string& other) {
  return std::ranges::equal(one, other,
                            [](unsigned char a, unsigned char b) { return std::tolower(a) == std::tolower(b); });
}

}  // namespace

// A 64-bit FNV-1a hash of the lower-case name, so an item keeps its id from one start to the next
// without being stored.
std::string ShopIdOf(const std::string& name) {
  std::uint64_t hash = 14695981039346656037u;
  for (const unsigned char letter : LowerCase(name)) hash = (hash ^ letter) * 1099511628211u;
  char id[37];
  std::snprintf(id, sizeof id, "00000000-0000-4000-8000-%012llx",
                static_cast<unsigned long long>((hash ^ hash >> 48) & 0xFFFF'FFFF'FFFF));
  return id;
}

bool Ware::IsListed() const {
  if (!IsForSale() || !setId.empty() || Data().attribute("isHidden").as_bool()) return false;
  // A single ball or snack is not listed, but an option set of them is. Members of a set were
  // already turned away above, since the set stands for them.
  return IsOptionSet() || (type != "Ball" && type != "Snack");
}

Catalogue::Catalogue(const World& world)
    : clubs(Definitions(world.data / "media/clubs.xml")),
      sets(Definitions(world.data / "media/zazuraz.xml")),
      balls(Definitions(world.data / "media/balls.xml")),
      bags(Definitions(world.data / "media/bags.xml")),
      boosts(Definitions(world.data / "media/PowerUps.xml")),
      gear(Definitions(world.data / "media/GearItems.xml")),
      shop(Definitions(world.data / "server/shop.xml")) {
  FindSale(world);
  AddClubs();
  AddBalls();
  for (const auto bag : bags.child("bags").children("bagDef")) Add("Bag", bag, DisplayName(bag), "Drinks");
  AddBoosts();
  AddGear();
  for (const auto set : Shop().child("sets").children("set")) GatherOptions(set);
  for (Ware& ware : wares) {
    if (ware.type == "Bundle") GatherContents(ware);
  }
}

// The first sale begins on the world's first day.
void Catalogue::FindSale(const World& world) {
  constexpr std::int64_t kDay = 86'400'000, kSaleLasts = 2 * kDay;
  // Counts periods of two days from midnight UTC of the first day. Five days later the number is
  // 2, so of two sales the first runs again, and it ends six days after the start.
  const std::int64_t first = world.began - world.began % kDay, number = (UtcMilliseconds() - first) / kSaleLasts;
  const auto sales = Shop().child("sales").children("sale");
  // Without this the remainder below would divide by zero. The sale then stays an empty node, from
  // which Add reads a reduction of 0.
  if (sales.empty()) return;
  sale = *std::next(sales.begin(), number % std::distance(sales.begin(), sales.end()));
  saleEnds = first + (number + 1) * kSaleLasts;
}

void Catalogue::AddClubs() {
  const auto add = [&](const pugi::xml_node& definition) {
    const std::string clubClass = definition.attribute("clubClass").value();
    const char* type = definition.attribute("bundle").as_bool() ? "Bundle" : "Club";
    Ware& ware = Add(type, definition, DisplayName(definition), CategoryOf(clubClass));
    ware.clubType = clubClass;
    // A definition with a list of items is owned as those items, which replace the id that Add
    // entered as its only part.
    if (const auto list = definition.child("itemList")) ware.parts = Split(list.attribute("Items").value(), ',');
  };
  for (const auto club : clubs.child("response").child("clubs").children("clubDef")) {
    // Clubs that belong to a sub set get no ware of their own. FindByPart can still lead from such
    // a club to a set that lists it.
    if (!club.child("inventoryDisplay").attribute("subSetDefId")) add(club);
  }
  for (const char* kind : {"clubSet", "clubOptionSet"}) {
    for (const auto set : sets.child("zazUraz").child("itemSets").children(kind)) add(set);
  }
}

void Catalogue::AddBalls() {
  // Option sets are added like single balls and get their members later, in GatherOptions.
  for (const auto& kind : {balls.child("response").child("balls").children("ballSet"),
                           sets.child("zazUraz").child("itemSets").children("ballOptionSet")}) {
    for (const auto ball : kind) {
      Add("Ball", ball, DisplayName(ball), ball.child("zazUrazData").attribute("categories").as_string("PremiumBalls"));
    }
  }
}

void Catalogue::AddBoosts() {
  for (const auto& kind : {boosts.child("response").child("powerUps").children("powerUpDef"),
                           sets.child("zazUraz").child("itemSets").children("powerUpOptionSet")}) {
    for (const auto boost : kind) {
      Add("Snack", boost, boost.attribute("name").value(),
          CategoryOfBoost(boost.child("powerUpParams").attribute("benefitType").value()));
    }
  }
}

void Catalogue::AddGear() {
  for (const auto pack : gear.child("response").child("gearPacks").children("gearPackDef")) {
    Add("Gear", pack, pack.attribute("name").value(), "ZuzuGear");
  }
  for (const auto piece : gear.child("response").child("gearItems").children("gearItemDef")) {
    // Give passes this name on to AddGear, so it has to remain the code and not become a text for
    // display.
    Add("Gear", piece, piece.attribute("gearCode").value(), "ZuzuGear");
  }
}

// The returned reference holds only until the next call, which may move the wares in memory.
// Missing nodes and attributes read as empty or 0, so a definition without shop data gives a ware
// that is not for sale.
Ware& Catalogue::Add(const char* type, const pugi::xml_node& definition, std::string name, std::string category) {
  const auto data = definition.child("zazUrazData");
  const std::string gameId = definition.attribute("id").value();
  const auto offer = Shop().child("offers").find_child_by_attribute("item", gameId.c_str());
  const char* houseBrand = type == std::string_view("Gear") ? "JEX" : "ZUZU";

  Ware& ware = wares.emplace_back();
  ware.id = ShopIdOf(gameId);
  ware.gameId = gameId;
  ware.type = type;
  ware.name = std::move(name);
  ware.category = std::move(category);
  ware.priceRetail = data.attribute("price").as_int();
  ware.salePercent = sale.find_child_by_attribute("item", gameId.c_str()).attribute("percent").as_int();
  ware.saleEnds = saleEnds;
  // The division rounds the reduction down: 15 percent of 99 is 14, so the price is 85.
  ware.price = ware.priceRetail - ware.priceRetail * ware.salePercent / 100;
  ware.coins = offer.attribute("coins").as_int();
  ware.minimumLevel = data.attribute("minimumLevel").as_int(1);
  ware.parts = {gameId};
  ware.definition = definition;
  ware.brand = Shop().child("brands").find_child_by_attribute("code", data.attribute("brand").as_string(houseBrand));
  ware.model = Shop().child("models").find_child_by_attribute("name", data.attribute("model").value());
  // The text of a known model takes precedence over the definition's own description.
  ware.description = ware.model ? ware.model.child_value() : data.child_value("descriptionLong");
  return ware;
}

void Catalogue::GatherOptions(const pugi::xml_node& set) {
  Ware* parent = FindToChange(set.attribute("id").value());
  if (!parent) return;
  // Players own the options and not the set, so the set's own id must not remain a part.
  parent->parts.clear();
  parent->description = set.attribute("text").as_string(parent->description.c_str());
  for (const auto entry : set.children("option")) {
    Ware* member = FindToChange(entry.attribute("item").value());
    if (!member) continue;
    // The first set that names an item claims it. A later set still gets its copy as an option,
    // but the item keeps the first set's id, text and upper level.
    if (member->setId.empty()) {
      member->setId = parent->gameId;
      member->description = parent->description;
      member->maximumLevel = entry.attribute("maximumLevel").as_int();
    }
    // Copied only now, so that the option carries the fields set above. What follows changes the
    // copy and not the ware.
    Ware& option = parent->options.emplace_back(*member);
    option.groupKey = entry.attribute("key").value();
    // A number above 1 also goes into the option's id: five of the item "x" get the id made from
    // "x*5".
    option.quantity = entry.attribute("quantity").as_int(1);
    // A price given here replaces both prices, even one that the sale has reduced.
    if (const auto price = entry.attribute("price")) option.price = option.priceRetail = price.as_int();
    // The client tells options apart by the ids of their items.
    if (option.quantity > 1) option.id = ShopIdOf(option.gameId + "*" + std::to_string(option.quantity));
  }
  // If none of the named items exist, the set has no options and keeps its own price.
  if (!parent->IsOptionSet()) return;
  // The set shows the price of its first option, so the order in the settings matters.
  parent->price = parent->options.front().price;
  parent->priceRetail = parent->options.front().priceRetail;
}

void Catalogue::GatherContents(Ware& bundle) const {
  // Takes the parts out of the bundle while reading them, as the buyer gets the contents instead.
  for (const std::string& part : std::exchange(bundle.parts, {})) {
    const Ware* ware = FindByPart(part);
    // Several irons can lead to the same set, which is added once.
    if (ware && std::ranges::find(bundle.contents, ware->id, &Ware::id) == bundle.contents.end()) {
      bundle.contents.push_back(*ware);
    }
  }
}

// Compares exactly, unlike Find, and does not look at the copies within option sets.
Ware* Catalogue::FindToChange(const std::string& gameId) {
  const auto found = std::ranges::find(wares, gameId, &Ware::gameId);
  return found == wares.end() ? nullptr : &*found;
}

const Ware* Catalogue::Find(const std::string& idOrGameId) const {
  for (const Ware& ware : wares) {
    if (IsSameId(ware.id, idOrGameId) || IsSameId(ware.gameId, idOrGameId)) return &ware;
  }
  // An option of quantity 1 shares the id of its ware and is found as that ware above. This loop
  // serves the options with ids of their own.
  for (const Ware& set : wares) {
    for (const Ware& option : set.options) {
      if (IsSameId(option.id, idOrGameId)) return &option;
    }
  }
  return nullptr;
}

const Ware* Catalogue::FindByPart(const std::string& gameId) const {
  if (const Ware* ware = Find(gameId)) return ware;
  const auto found = std::ranges::find_if(wares, [&](const Ware& ware) {
    // Bundles that are not yet gathered still list their parts and would match here, so they are
    // left out.
    return ware.type != "Bundle" &&
           std::ranges::any_of(ware.parts, [&](const auto& part) { return IsSameId(part, gameId); });
  });
  return found == wares.end() ? nullptr : &*found;
}

}  // namespace localserver
