/*
 * Works out which item lies in which slot of the bag, and keeps that right when clubs are swapped
 * and rentals expire. The slots aren't stored as such: PlacesOf derives them from the equipped
 * marks and the kept slots. A rental remembers what it replaced, so that LayoutOf can show the
 * former club once the rental has ended, without changing the player. The functions that do change
 * the player take the layout before the change and hand it to RecordReplacedItems afterwards.
 */
#include "store/BagLayout.h"

#include <algorithm>
#include <ranges>
#include <span>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Belongings.h"
#include "store/Merit.h"

namespace localserver {

namespace {

constexpr const char* kKeptSlot = "BagSlot";  // attribute of an owned club: the slot chosen by the player
// Both groups depend on the order of kSlots: Pack never leaves one of the first three empty if the
// player has something for it, while clubs of the last five kinds may lie in each other's slots.
constexpr auto kRequiredSlots = std::span(kSlots).first<3>();
constexpr auto kOptionalSlots = std::span(kSlots).last<5>();

bool IsRequired(const std::string& slot) { return std::ranges::count(kRequiredSlots, slot); }
// Asks for the item's own kind, not for the slot in which it lies.
bool IsOptional(const Ware* ware) { return std::ranges::count(kOptionalSlots, SlotOf(*ware)); }

using Wares = std::vector<const Ware*>;
Wares ContentsOf(const BagLayout& bag) {
  const auto wares = bag | std::views::values;
  return {wares.begin(), wares.end()};
}
bool Contains(const Wares& wares, const Ware* ware) { return std::ranges::count(wares, ware); }

// The equipped items by slot, including expired rentals.
BagLayout PlacesOf(const Player& player, const Catalogue& catalogue) {
  // Three rounds, where a slot once taken stays taken: first the kept slots, then each item's own
  // kind, then the remaining optional clubs in the free optional slots. Of two clubs of one
  // optional kind, the first in the catalogue gets the slot of its kind and the second the first
  // free one.
  Wares loose;
  for (const Ware& ware : catalogue.wares) {
    if (!SlotOf(ware).empty() && IsEquipped(player, ware)) loose.push_back(&ware);
  }
  BagLayout layout;
  const auto place = [&](const std::string& slot, const Ware* ware) { return layout.emplace(slot, ware).second; };
  std::erase_if(loose, [&](const Ware* ware) {
    const auto kept = FindOwned(player, *ware).attribute(kKeptSlot);
    return kept && place(kept.value(), ware);
  });
  // A second item of a required kind is dropped here and appears nowhere in the layout.
  std::erase_if(loose, [&](const Ware* ware) { return place(SlotOf(*ware), ware) || !IsOptional(ware); });
  for (const char* slot : kOptionalSlots) {
    if (!loose.empty() && place(slot, loose.back())) loose.pop_back();
  }
  return layout;
}

// ---- Items replaced by rentals
// A rental's entry has the id of the item that it replaced, followed by those that were replaced before.
constexpr const char* kReplaced = "Replaced";
constexpr const char* kEmptySlot = "-";

// If rental B replaces rental A, which had replaced club C, the entry of B is "A C". If A had
// filled an empty slot, it is "A -". Leaving out the ids of both rentals keeps an item from being
// listed twice when rentals alternate.
std::string HistoryOf(const Player& player, const Ware* replaced, const Ware& rental) {
  if (!replaced) return kEmptySlot;
  std::string history = replaced->gameId;
  const auto owned = FindOwned(player, *replaced);
  if (!owned.attribute("IsRented").as_bool()) return history;
  for (const std::string& id : Split(owned.attribute(kReplaced).value(), ' ')) {
    if (id != rental.gameId && id != replaced->gameId) history += ' ' + id;
  }
  return history;
}

// Call it after the change, with the layout from before it. Each rental that is new in the bag is
// paired with an item that has left it.
void RecordReplacedItems(Player& player, const Catalogue& catalogue, const BagLayout& before) {
  const BagLayout after = PlacesOf(player, catalogue);
  const Wares had = ContentsOf(before), has = ContentsOf(after);
  Wares gone = had;
  std::erase_if(gone, [&](const Ware* ware) { return Contains(has, ware); });
  for (const auto& [slot, ware] : after) {
    auto owned = FindOwned(player, *ware);
    if (!owned.attribute("IsRented").as_bool() || Contains(had, ware)) continue;
    // The item from the same slot is the first choice. If there is none, gone holds no null, so
    // the search ends without a hit and an optional rental takes any optional club that has left.
    auto replaced = std::ranges::find(gone, before.contains(slot) ? before.at(slot) : nullptr);
    if (replaced == gone.end() && IsOptional(ware)) replaced = std::ranges::find_if(gone, IsOptional);
    Set(owned, kReplaced, HistoryOf(player, replaced == gone.end() ? nullptr : *replaced, *ware));
    // One departed item can't be what two rentals replaced.
    if (replaced != gone.end()) gone.erase(replaced);
  }
}

const Ware* BestFor(const std::string& slot, const Player& player, const Catalogue& catalogue, const Wares& taken) {
  Wares spare;
  for (const Ware& ware : catalogue.wares) {
    if (SlotOf(ware) == slot && IsUsable(player, ware) && !Contains(taken, &ware)) spare.push_back(&ware);
  }
  return BestOf(spare);
}

// The item that returns after a rental; null if the slot stays empty.
const Ware* WhatReturns(const Player& player, const Catalogue& catalogue, const Ware& ended, const Wares& taken) {
  // Tries the entry from the latest to the oldest: with "A C" and A expired too, C returns. A "-"
  // means that the slot was empty before, so it becomes empty again instead of getting the best
  // spare.
  for (const std::string& id : Split(FindOwned(player, ended).attribute(kReplaced).value(), ' ')) {
    if (id == kEmptySlot) return nullptr;
    const Ware* before = catalogue.FindByPart(id);
    if (before && IsUsable(player, *before) && !Contains(taken, before)) return before;
  }
  return BestFor(SlotOf(ended), player, catalogue, taken);
}

}  // namespace

BagLayout LayoutOf(const Player& player, const Catalogue& catalogue) {
  BagLayout bag = PlacesOf(player, catalogue);
  for (auto& [slot, ware] : bag) {
    // The contents are collected anew for each slot, so a club that has just returned to one slot
    // counts as taken for the next.
    if (!IsUsable(player, *ware)) ware = WhatReturns(player, catalogue, *ware, ContentsOf(bag));
  }
  std::erase_if(bag, [](const auto& place) { return !place.second; });
  return bag;
}

// If a rental expires while the player chooses equipment, the club that it would have replaced stays in the bag.
static void ReplaceEndedRentals(const Player& player, const Catalogue& catalogue, Wares& wares) {
  // The reference to the pointer lets the loop replace entries in place, which keeps their order.
  // Entries that find no substitute become null and are removed after the loop.
  for (const Ware*& ware : wares) {
    if (IsUsable(player, *ware)) continue;
    Wares parted = ContentsOf(LayoutOf(player, catalogue));
    // Leaves the clubs that the player has in the bag but didn't choose. One of the rental's kind
    // is preferred, then any optional one for an optional rental.
    std::erase_if(parted, [&](const Ware* held) { return Contains(wares, held); });
    auto held = std::ranges::find(parted, SlotOf(*ware), [](const Ware* one) { return SlotOf(*one); });
    if (held == parted.end() && IsOptional(ware)) held = std::ranges::find_if(parted, IsOptional);
    ware = held == parted.end() ? WhatReturns(player, catalogue, *ware, wares) : *held;
  }
  std::erase(wares, nullptr);
}

// Pack still finds the ended rentals in the old layout, and so lets the replaced items return to
// their slots.
void RemoveEndedRentals(Player& player, const Catalogue& catalogue) {
  Wares staying = ContentsOf(PlacesOf(player, catalogue));
  std::erase_if(staying, [&](const Ware* ware) { return !IsUsable(player, *ware); });
  Pack(player, catalogue, staying);
}

void PutInBag(Player& player, const Catalogue& catalogue, const Ware& ware) {
  if (IsBallEffect(ware)) return EquipEffect(player, ware);
  const std::string slot = SlotOf(ware);
  // Must be taken before the marks change, since RecordReplacedItems compares it with the result.
  const BagLayout before = PlacesOf(player, catalogue);
  // A club takes the slot of its kind, whatever that holds, so that the bag doesn't grow.
  if (!IsEquipped(player, ware) && !slot.empty()) {
    if (before.contains(slot)) SetEquipped(player, *before.at(slot), false);
    // An old kept slot would put the club there instead of in the slot just cleared.
    FindOwned(player, ware).remove_attribute(kKeptSlot);
  }
  for (const Ware& other : catalogue.wares) {
    // Items without a slot exclude each other by type, so just one of a type is equipped.
    if (slot.empty() && other.type == ware.type) SetEquipped(player, other, false);
  }
  SetEquipped(player, ware, true);
  RecordReplacedItems(player, catalogue, before);
  if (ware.type == "Ball") ReportBallInPlay(player);
}

// The list is a copy, so replacing ended rentals in it doesn't reach the caller. Items without a
// slot keep their marks.
void Pack(Player& player, const Catalogue& catalogue, std::vector<const Ware*> wares) {
  ReplaceEndedRentals(player, catalogue, wares);
  const BagLayout before = PlacesOf(player, catalogue);
  for (const Ware& ware : catalogue.wares) {
    if (SlotOf(ware).empty()) continue;
    const bool isPacked = std::ranges::count(wares, &ware);
    SetEquipped(player, ware, isPacked);
    if (!isPacked) FindOwned(player, ware).remove_attribute(kKeptSlot);
  }
  BagLayout bag = PlacesOf(player, catalogue);
  for (const std::string slot : kSlots) {
    if (bag.contains(slot)) continue;
    const Ware* held = before.contains(slot) ? before.at(slot) : nullptr;
    const bool hasEnded = held && !IsUsable(player, *held);
    // A slot that the player has emptied stays empty, unless it is required or its rental has
    // ended.
    if (!hasEnded && !IsRequired(slot)) continue;
    // An ended rental gives way to what it replaced. An item that is still usable stays in a
    // required slot for which nothing was chosen, and a required slot that was empty gets the best
    // spare.
    const Ware* own = hasEnded ? WhatReturns(player, catalogue, *held, ContentsOf(bag))
                      : held   ? held
                               : BestFor(slot, player, catalogue, ContentsOf(bag));
    if (!own) continue;
    SetEquipped(player, *own, true);
    // A club of another kind needs the mark, or PlacesOf would sort it into the slot of its own
    // kind.
    if (SlotOf(*own) != slot) Set(FindOwned(player, *own), kKeptSlot, slot);
    bag.emplace(slot, own);
  }
  RecordReplacedItems(player, catalogue, before);
}

void PackInSlotOrder(Player& player, const Catalogue& catalogue, std::vector<const Ware*> wares) {
  // Pack would do this on its own copy, but the list with the substitutes is needed below for the
  // order.
  ReplaceEndedRentals(player, catalogue, wares);
  Pack(player, catalogue, wares);
  std::vector<const Ware*> optional;
  std::ranges::copy_if(wares, std::back_inserter(optional), IsOptional);
  for (std::size_t i = 0; i < optional.size(); ++i) {
    auto owned = FindOwned(player, *optional[i]);
    owned.remove_attribute(kKeptSlot);
    // Slots are fixed only for a full set of five: the first chosen club gets the first optional
    // slot, and so on. With fewer clubs it is unclear which slot was meant to be empty, so the
    // kinds decide.
    if (optional.size() == kOptionalSlots.size()) Set(owned, kKeptSlot, kOptionalSlots[i]);
  }
}

}  // namespace localserver
