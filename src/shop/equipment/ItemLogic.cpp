/*
 * Classifies items by their dynamic type and, for clubs, by the category that ZazUrazLogic gives
 * their club type.
 */
#include "shop/equipment/ItemLogic.h"

#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"

namespace ItemLogic {
static bool IsClubOf(const Item* item, ItemCategory category) {
  // The cast gives null both for a null item and for one that is not a club, so both count as no
  // match.
  const auto* club = dynamic_cast<const Item::Club*>(item);
  return club && ZazUrazLogic::GetItemCategory(club->clubType) == category;
}

bool IsWedge(const Item* item) { return IsClubOf(item, ItemCategory::Wedges); }
// IsWedge must come first: it proves that the item is a Club, which makes the static_cast valid.
bool IsLobWedge(const Item* item) { return IsWedge(item) && static_cast<const Item::Club*>(item)->clubType == "LW"; }
bool IsPutter(const Item* item) { return IsClubOf(item, ItemCategory::Putters); }
bool IsIronSet(const Item* item) { return IsClubOf(item, ItemCategory::Irons); }
bool IsBall(const Item* item) { return dynamic_cast<const Item::Ball*>(item); }

bool IsMultiColor(const Item* item) {
  if (!item || IsWedge(item) || IsPutter(item)) return false;
  return (item->itemType == ItemType::Club || item->itemType == ItemType::Ball) && item->groupItems.size() > 1;
}
}  // namespace ItemLogic
