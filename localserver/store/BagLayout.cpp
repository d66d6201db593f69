#include "store/BagLayout.h"

#include <algorithm>
#include <span>

#include "common/Xml.h"
#include "store/Belongings.h"

namespace {

constexpr const char* kKeptSlot = "BagSlot";  // of an owned club: where the player has put it
constexpr auto kRequiredSlots = std::span(kSlots).first<3>();
constexpr auto kOptionalSlots = std::span(kSlots).last<5>();

bool IsOptional(const Ware* ware) { return std::ranges::count(kOptionalSlots, SlotOf(*ware)); }

}  // namespace

BagLayout LayoutOf(const Player& player, const Catalogue& catalogue) {
  std::vector<const Ware*> loose;
  for (const Ware& ware : catalogue.wares) {
    if (!SlotOf(ware).empty() && IsEquipped(player, ware) && IsUsable(player, ware)) loose.push_back(&ware);
  }
  BagLayout layout;
  const auto place = [&](const std::string& slot, const Ware* ware) { return layout.emplace(slot, ware).second; };
  std::erase_if(loose, [&](const Ware* ware) {
    const auto kept = FindOwned(player, *ware).attribute(kKeptSlot);
    return kept && place(kept.value(), ware);
  });
  std::erase_if(loose, [&](const Ware* ware) { return place(SlotOf(*ware), ware) || !IsOptional(ware); });
  for (const char* slot : kOptionalSlots) {
    if (!loose.empty() && place(slot, loose.back())) loose.pop_back();
  }
  return layout;
}

void PutInBag(Player& player, const Catalogue& catalogue, const Ware& ware) {
  if (IsBallEffect(ware)) return EquipEffect(player, ware);
  const std::string slot = SlotOf(ware);
  // A club takes the slot of its kind, whatever that holds, so that the bag doesn't grow.
  if (!IsEquipped(player, ware) && !slot.empty()) {
    if (const Ware* held = LayoutOf(player, catalogue)[slot]) SetEquipped(player, *held, false);
    FindOwned(player, ware).remove_attribute(kKeptSlot);
  }
  // The layout knows neither rentals that have run out nor what has no slot.
  for (const Ware& other : catalogue.wares) {
    const bool givesWay = slot.empty() || !IsUsable(player, other);
    if (other.type == ware.type && SlotOf(other) == slot && givesWay) SetEquipped(player, other, false);
  }
  SetEquipped(player, ware, true);
  if (ware.type == "Ball") TellBallInPlay(player);
}

void Pack(Player& player, const Catalogue& catalogue, const std::vector<const Ware*>& wares) {
  const BagLayout before = LayoutOf(player, catalogue);
  std::vector<const Ware*> packed = wares;
  for (const char* slot : kRequiredSlots) {
    const auto fits = [&](const Ware& ware) { return SlotOf(ware) == slot && IsUsable(player, ware); };
    if (std::ranges::any_of(packed, [&](const Ware* ware) { return fits(*ware); })) continue;
    const auto spare = std::ranges::find_if(catalogue.wares, fits);
    if (spare != catalogue.wares.end()) packed.push_back(before.contains(slot) ? before.at(slot) : &*spare);
  }
  for (const Ware& ware : catalogue.wares) {
    if (SlotOf(ware).empty()) continue;
    const bool isPacked = std::ranges::count(packed, &ware);
    SetEquipped(player, ware, isPacked);
    if (!isPacked) FindOwned(player, ware).remove_attribute(kKeptSlot);
  }
}

void PackInSlotOrder(Player& player, const Catalogue& catalogue, const std::vector<const Ware*>& wares) {
  Pack(player, catalogue, wares);
  std::vector<const Ware*> optional;
  std::ranges::copy_if(wares, std::back_inserter(optional), IsOptional);
  for (std::size_t i = 0; i < optional.size(); ++i) {
    auto owned = FindOwned(player, *optional[i]);
    owned.remove_attribute(kKeptSlot);
    if (optional.size() == kOptionalSlots.size()) Set(owned, kKeptSlot, kOptionalSlots[i]);
  }
}
