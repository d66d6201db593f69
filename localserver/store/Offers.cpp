/*
 * Works out what a ware means to one player and writes it as an offer. The questions about sets
 * and bundles are put to their members in turn, while single wares are looked up among the
 * player's belongings. WriteOffer first has the general item written and then overwrites price,
 * discount and inventory, so it must keep that order. The player is only read here.
 */
#include "store/Offers.h"

#include <algorithm>

#include "store/Belongings.h"
#include "world/Boosts.h"

namespace localserver {

namespace {

// The rank is the place in the array, from 0 for "Hack" to 9, so the order of the names matters.
// An unknown tier gets 10.
std::ptrdiff_t RankOf(std::string_view tier) {
  static constexpr std::string_view tiers[] = {"Hack",       "Amateur", "Pro",        "TourPro",  "Master",
                                               "TourMaster", "Legend",  "TourLegend", "Champion", "TourChampion"};
  return std::ranges::find(tiers, tier) - std::begin(tiers);
}

// Empty for a single ware, which is what ends the recursion in IsBought and IsRenting.
const std::vector<Ware>& MembersOf(const Ware& ware) { return ware.IsOptionSet() ? ware.options : ware.contents; }

constexpr int kSecondsOfAWeek = 7 * 24 * 3600;

// A membership is renewed for less in its last week, and after its end.
int RenewalPercent(const Player& player, const Ware& ware) {
  constexpr int kPercent = 20;
  if (ware.Benefit() != "PremierMembership") return 0;
  const std::int64_t end = EndOfMembership(player, ware.definition.attribute("id").value());
  // An end of 0 means that there is no membership to renew. With three days to go or a month after
  // the end the result is 20, with ten days to go it is 0.
  return end && end - UtcMilliseconds() <= kSecondsOfAWeek * 1000LL ? kPercent : 0;
}
void WriteRenewal(const Player& player, const Ware& membership, pugi::xml_node item) {
  item.child("Price").text() = PriceFor(player, membership);
  // The time left is written as a full week, not reckoned from the end of the membership, because
  // the lower price goes on after that end.
  WriteDiscount(item, RenewalPercent(player, membership), "None", kSecondsOfAWeek);
}

// The returned node is only a handle into scratch, so the caller must keep that document until the
// node has been copied.
pugi::xml_node InventoryOf(const Player& player, const Ware& ware, pugi::xml_document& scratch) {
  if (!IsUsable(player, ware)) return {};
  auto item = scratch.append_child("Item");
  WriteItemOf(player, ware, item);
  return item.child("Inventory").child("InventoryItem");
}

// An option set lists the options that the player owns. A bundle is owned if all its contents are.
void WriteInventoryOfMembers(const Player& player, const Ware& ware, pugi::xml_node item) {
  pugi::xml_document scratch;
  std::vector<pugi::xml_node> entries;
  for (const Ware& member : MembersOf(ware)) {
    if (const auto entry = InventoryOf(player, member, scratch)) entries.push_back(entry);
  }
  auto inventory = item.append_child("Inventory");
  if (ware.IsOptionSet()) {
    for (const auto& entry : entries) inventory.append_copy(entry);
  } else if (entries.size() == ware.contents.size()) {
    const auto secondsLeft = [](const pugi::xml_node& entry) {
      return entry.child("RentalSecondsRemaining").text().as_llong();
    };
    // A bundle shows the entry with the most rental time left, under the bundle's own ID: with 0
    // and 3600 seconds it takes the one with 3600. The entries can't be empty here, as WriteOffer
    // calls this only for wares with members.
    inventory.append_copy(std::ranges::max(entries, {}, secondsLeft)).child("ID").text() = ware.id.c_str();
  }
}

// Some sets have an option for each range of levels.
void WritePriceForLevel(const Player& player, const Ware& set, pugi::xml_node item) {
  // WriteItem's price stands if the first option fits the player's level, or if none does. With
  // options for levels 1 to 10 and 11 to 20, a player of level 15 sees the price of the second.
  if (!set.IsOptionSet() || HasLevelFor(player, set.options.front())) return;
  const auto option = std::ranges::find_if(set.options, [&](const Ware& one) { return HasLevelFor(player, one); });
  if (option == set.options.end()) return;
  item.child("Price").text() = option->price;
  item.child("PriceRetail").text() = option->priceRetail;
}

}  // namespace

// Both limits are inclusive, and a maximum of 0 means that there is none. A profile without a
// level counts as level 1.
bool HasLevelFor(const Player& player, const Ware& ware) {
  const int level = player.profile.first_child().attribute("Level").as_int(1);
  return level >= ware.minimumLevel && (!ware.maximumLevel || level <= ware.maximumLevel);
}

bool HasTierFor(const Player& player, const Ware& ware) {
  return RankOf(player.Tier()) >= RankOf(ware.Data().attribute("minimumTier").as_string("Hack"));
}

bool IsBought(const Player& player, const Ware& ware) {
  if (!MembersOf(ware).empty()) {
    return std::ranges::all_of(MembersOf(ware), [&](const Ware& member) { return IsBought(player, member); });
  }
  if (ware.Benefit() == "CourseNotebook") {
    return player.profile.first_child().attribute("OwnsCourseNotebook").as_bool();
  }
  const auto owned = FindOwned(player, ware);
  // Balls, drinks and the like never count as bought, even if the player has some.
  return (ware.type == "Club" || ware.type == "Bag") && owned && !owned.attribute("IsRented").as_bool();
}

bool IsRenting(const Player& player, const Ware& ware) {
  if (!MembersOf(ware).empty()) {
    return std::ranges::any_of(MembersOf(ware), [&](const Ware& member) { return IsRenting(player, member); });
  }
  // A rental that has run out may still be among the belongings, so IsUsable has to agree.
  return FindOwned(player, ware).attribute("IsRented").as_bool() && IsUsable(player, ware);
}

bool HasRentalDiscount(const Player& player, const Ware& ware) {
  return ware.price && RentalDiscountSecondsLeft(player, ware) > 0;
}

// The percentage comes off the retail price, and the result competes with the current price
// instead of adding to it. With a retail price of 1000 and 20 percent off, the player pays 800, or
// 700 if that is the current price. A rental discount goes before a renewal.
int PriceFor(const Player& player, const Ware& ware) {
  const int percent = HasRentalDiscount(player, ware) ? kRentalDiscountPercent : RenewalPercent(player, ware);
  return std::min(ware.price, ware.priceRetail - ware.priceRetail * percent / 100);
}

// Gifts have the giver's price, but without the giver's rental discount.
int GiftPriceFor(const Player& giver, const Ware& ware) {
  const int price = PriceFor(giver, ware);
  // Only the rental discount is withheld; a membership given as a gift keeps the giver's renewal
  // price.
  return price < ware.price && HasRentalDiscount(giver, ware) ? ware.priceRetail : price;
}

void WriteOffer(const Player& player, const Ware& ware, pugi::xml_node item) {
  if (!MembersOf(ware).empty()) {
    WriteItem(ware, item);
    WritePriceForLevel(player, ware, item);
    // The first option stands for the whole set. This comes after WritePriceForLevel, so the
    // renewal price is the one that remains.
    if (ware.IsOptionSet() && RenewalPercent(player, ware.options.front())) {
      WriteRenewal(player, ware.options.front(), item);
    }
    WriteInventoryOfMembers(player, ware, item);
    return;
  }
  WriteItemOf(player, ware, item);
  // A rental that has run out has no seconds left, and the client would take that for a club that is owned.
  if (!IsUsable(player, ware)) item.remove_child("Inventory");
  const int price = PriceFor(player, ware);
  // Nothing to overwrite, so a sale that is already written stays.
  if (price == ware.price) return;
  if (!HasRentalDiscount(player, ware)) return WriteRenewal(player, ware, item);
  item.child("Price").text() = price;
  WriteDiscount(item, kRentalDiscountPercent, "PostRentalDiscount", RentalDiscountSecondsLeft(player, ware));
}

}  // namespace localserver
