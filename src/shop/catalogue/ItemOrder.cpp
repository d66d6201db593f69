/*
 * Sorts the store's lists by a chain of keys. Small functions read a value from an item, Up and
 * Down turn each into a comparison of two items, and SortByKeys tries these in turn until one
 * decides. The two Sort functions only choose the chain.
 */
#include "shop/catalogue/ItemOrder.h"

#include <algorithm>
#include <compare>

#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/store/TopShopLogic.h"

namespace ItemOrder {
namespace {
using Key = std::weak_ordering (*)(const Item&, const Item&);

// Builds a three-way result from IsBefore: if a comes first, this is false <=> true, which is
// less. If neither comes first, the two are equivalent.
std::weak_ordering Compare(const std::string& a, const std::string& b) { return IsBefore(b, a) <=> IsBefore(a, b); }
// A plain <=> on floats gives only a partial ordering; std::weak_order ranks every pair, which
// sorting needs.
std::weak_ordering Compare(float a, float b) { return std::weak_order(a, b); }
std::weak_ordering Compare(std::int32_t a, std::int32_t b) { return a <=> b; }
std::weak_ordering Compare(const DateTime& a, const DateTime& b) { return a <=> b; }

// The value function is a template argument, not a capture, so each result is a plain function
// that fits the Key pointer.
template <auto value>
std::weak_ordering Up(const Item& a, const Item& b) {
  return Compare(value(a), value(b));
}
template <auto value>
std::weak_ordering Down(const Item& a, const Item& b) {
  // Swapping the items reverses the order and leaves ties as ties.
  return Up<value>(b, a);
}

std::int32_t Model(const Item& item) { return item.brandModel ? item.brandModel->sortOrder : 0; }
std::int32_t Level(const Item& item) { return item.minimumLevel; }
// Compares bare numbers whatever the currency: 50 coins come before 200 credits.
std::int32_t Price(const Item& item) { return item.IsCoinItem() ? item.coins : item.price; }
std::string Name(const Item& item) { return item.name; }
std::string BrandName(const Item& item) { return item.brand ? item.brand->name : ""; }
DateTime Created(const Item& item) { return item.createdOn; }

// Balls and single clubs are looked up by game id, but sets by name. An item without a definition
// counts as 0, and so comes after those with a positive distance.
float Distance(const Item& item) {
  using EquipmentDefRepository::Find;
  if (item.itemType == ItemType::Ball) {
    const auto balls = Find<BallSetDef>(item.gameObjectId);
    return balls ? balls->inventoryDisplay.distance : 0;
  }
  if (item.itemSetGuid) {
    const auto set = Find<ClubSetDef>(item.name);
    return set ? float(set->GetMaxDistance()) : 0;
  }
  const auto club = Find<ClubDef>(item.gameObjectId);
  return club ? club->clubDistances.LongestMaxDistance() : 0;
}
float MeterSpeed(const Item& item) { return TopShopLogic::GetItemInventoryDisplay(item).meterSpeed; }
float Spin(const Item& item) { return TopShopLogic::GetItemInventoryDisplay(item).spin; }
float Precision(const Item& item) { return TopShopLogic::GetItemInventoryDisplay(item).precision; }
float Durability(const Item& item) { return TopShopLogic::GetItemInventoryDisplay(item).durability; }

// The first key that tells two items apart decides.
void SortByKeys(Items& items, std::initializer_list<Key> keys) {
  // Two items of level 5 priced 100 and 80 tie on Up<Level>, so Up<Price> puts the 80 first. Items
  // equal in every key may end up in any order, as this sort is not stable. Pointers must not be
  // null.
  std::ranges::sort(items, [keys](const auto& a, const auto& b) {
    for (const Key key : keys) {
      if (const auto order = key(*a, *b); order != 0) return order < 0;
    }
    return false;
  });
}

void SortByDefault(Items& items) { SortByKeys(items, {Up<Model>, Up<Level>, Up<Price>, Up<Name>}); }
}  // namespace

void Sort(Items& items, ItemSortOrder order) {
  switch (order) {
    case ItemSortOrder::None: return;
    case ItemSortOrder::Brand: return SortByKeys(items, {Up<BrandName>, Up<Level>, Up<Price>});
    case ItemSortOrder::Newest: return SortByKeys(items, {Down<Created>, Up<Level>, Up<Price>});
    case ItemSortOrder::Price: return SortByKeys(items, {Up<Price>, Up<Level>, Up<Name>});
    case ItemSortOrder::PriceDescending: return SortByKeys(items, {Down<Price>, Up<Level>, Up<Name>});
    case ItemSortOrder::Level: return SortByKeys(items, {Up<Level>, Up<Price>, Up<Name>});
    case ItemSortOrder::LevelDescending: return SortByKeys(items, {Down<Level>, Up<Price>, Up<Name>});
    default: return SortByDefault(items);
  }
}

void Sort(Items& items, QuickItemSortOrder order) {
  switch (order) {
    case QuickItemSortOrder::Distance: return SortByKeys(items, {Down<Distance>, Up<Price>, Up<Name>});
    case QuickItemSortOrder::MeterSpeed: return SortByKeys(items, {Down<MeterSpeed>, Up<Price>, Up<Name>});
    // Ties in spin go straight to the name, without the price that the other cases here use first.
    case QuickItemSortOrder::Spin: return SortByKeys(items, {Down<Spin>, Up<Name>});
    case QuickItemSortOrder::Precision: return SortByKeys(items, {Down<Precision>, Up<Price>, Up<Name>});
    case QuickItemSortOrder::Durability: return SortByKeys(items, {Down<Durability>, Up<Price>, Up<Name>});
    default: return SortByDefault(items);
  }
}
}  // namespace ItemOrder
