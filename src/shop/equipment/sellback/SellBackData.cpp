/*
 * Turns a sellable item into the flat record that the sell list shows. The item's name is looked
 * up among the club sets first, then its game object id among the single clubs, and the first
 * match supplies picture, category and name. Without a match the category stays None, and
 * SellBackPanel leaves the item out.
 */
#include "shop/equipment/sellback/SellBackData.h"

#include "engine/data/Text.h"
#include "net/api/inventory/GetSellableItemsRequest.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"

static SellBackData::Category SellBackCategoryOf(std::string_view clubClass) {
  using enum SellBackData::Category;
  // Names must match exactly. The four wedge classes share one category, so "PW" and "LW" both
  // give Wedge.
  static constexpr std::pair<std::string_view, SellBackData::Category> classes[] = {
      {"Driver", Driver}, {"Wood", Wood}, {"Hybrid", Hybrid}, {"Iron", Iron}, {"PW", Wedge},
      {"AW", Wedge},      {"SW", Wedge},  {"LW", Wedge},      {"P", Putter}};
  for (const auto& [name, category] : classes) {
    if (name == clubClass) return category;
  }
  return None;
}

SellBackData SellBackData::Of(const SellableItem& sellable) {
  SellBackData data;
  if (!sellable.item) return data;
  const Item& item = *sellable.item;
  data.itemId = item.id;
  data.itemPrice = sellable.sellPrice;
  data.isEquipped = sellable.isEquipped;
  if (const auto set = EquipmentDefRepository::FindClubSet(item.name)) {
    // The store gives the picture of a single iron. The set's picture differs only by "ironset" in its name.
    const bool showsOneIron = set->clubClass == "Iron" && item.imageGame.find("ironset") == std::string::npos;
    // "iron_a" becomes "ironset_a". A name that already has "ironset" is kept, as it would turn
    // into "ironsetset".
    data.imageUrl = showsOneIron ? ReplaceAll(item.imageGame, "iron", "ironset") : item.imageGame;
    data.category = SellBackCategoryOf(set->clubClass);
    data.itemName = set->Name();
  } else if (const auto club = EquipmentDefRepository::Find<ClubDef>(item.gameObjectId)) {
    data.imageUrl = club->inventoryDisplay.iconUrl;
    data.category = SellBackCategoryOf(club->clubClass);
    data.itemName = club->Name();
  }
  return data;
}
