// Contents of the store's lists and cards, and their tabs.
#include "avatar/ApparelItem.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "shop/catalogue/ItemList.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/GearLogic.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTEProgression.h"

namespace TopShopLogic {
using Department = ZazUrazLogic::ZazUrazDepartment;
static constexpr int apparelTutorialStep = 6;

// JexClassic needs its own case because its code, JEXCL, is not simply its name in capitals. Other
// brands use their upper-cased name, and None becomes JEX.
std::string ApparelBrandCode(ZazUrazDeepLink::Brand brand) {
  if (brand == ZazUrazDeepLink::Brand::None) return kDefaultApparelBrand;
  return brand == ZazUrazDeepLink::Brand::JexClassic ? kJexClassicBrandCode : ToUpper(NameOf(brand));
}

std::shared_ptr<TopShopData> CreateTopShopDataForSingleItem(std::shared_ptr<Item> item) {
  auto shopData = std::make_shared<TopShopData>();
  shopData->SetItem(std::move(item));
  return shopData;
}

std::shared_ptr<const ClubDef> EquippedClub(std::string_view clubType) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return nullptr;
  for (const ClubItem& club : player->clubItems) {
    // Only equipped clubs are looked up. One without a definition is passed over, so the search
    // goes on to the next club instead of ending with null.
    auto def = club.isEquipped ? EquipmentDefRepository::Find<ClubDef>(club.id) : nullptr;
    if (def && def->clubClass == clubType) return def;
  }
  return nullptr;
}
// The caller borrows an entry of the player's own list and must not keep the pointer across a
// change to that list. Null when there is no player or no ball is equipped.
const BallSetItem* EquippedBall() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return nullptr;
  return FindFirst(player->ballSetItems, &BallSetItem::isEquipped);
}
// Two lookups in a row: the item's id leads to its definition, whose gear code leads to the gear.
// If either finds nothing the result is null, so callers must check it even for an item of type
// Gear.
std::shared_ptr<ApparelItem> ApparelItemFor(const Item& item) {
  const auto def = EquipmentDefRepository::Find<GearItemDef>(item.gameObjectId);
  const GearDef* gear = def ? GearLogic::GearDefFor(def->gearCode) : nullptr;
  return gear ? std::make_shared<ApparelItem>(gear, "") : nullptr;
}

static ItemInventoryDisplay DisplayOf(const ClubDef::InventoryDisplay& club) {
  return {club.precision, club.forgiveness, club.shaping, club.spin, club.meterSpeed, club.balance};
}
// The catalogue can be newer than the definitions, so an unknown item must not stop a sort.
ItemInventoryDisplay GetItemInventoryDisplay(const Item& item) {
  // Balls fill only spin and their own three values; the club values keep their default of 0.
  if (item.itemType == ItemType::Ball) {
    const auto def = EquipmentDefRepository::Find<BallSetDef>(item.gameObjectId);
    if (!def) return {};
    const auto& ball = def->inventoryDisplay;
    return {.spin = ball.spin, .distance = ball.distance, .feel = ball.feel, .durability = ball.durability};
  }
  // An item that carries a set id is looked up by its name, the others by their game object id.
  const EquipmentDefRepository::Def<EquipmentDef> def = item.itemSetGuid
                                                            ? EquipmentDefRepository::FindClubSet(item.name)
                                                            : EquipmentDefRepository::Find(item.gameObjectId);
  // A cast of a null definition gives null, so an unknown item falls through both casts to the
  // all-zero result.
  if (const auto* club = dynamic_cast<const ClubDef*>(def.get())) return DisplayOf(club->inventoryDisplay);
  if (const auto* set = dynamic_cast<const ClubSetDef*>(def.get())) return DisplayOf(set->inventoryDisplay);
  return {};
}

bool OffersComparison(Department department) {
  return department == Department::Clubs || department == Department::Balls || department == Department::ClubSets;
}

bool DoRulesAllowToDisplayItem(const Item& item, const ZazUrazLogic::Shelf& shelf) {
  // This shelf has to be tested first: it belongs to Accessories, which the next condition would
  // let through everywhere, not just in the country club.
  if (shelf == ZazUrazLogic::Shelf{Department::Accessories, ItemCategory::Passes}) return PlayerLogic::InCountryClub();
  if (shelf.department != Department::Apparel || FTEProgression::GetMandatoryCompleted(apparelTutorialStep))
    return true;
  // Reached only on an apparel shelf before the tutorial step is completed. Until then limited
  // items and apparel packs stay out of the list.
  return !item.isLimitedApparelItem && item.gameObjectId.find("JEX_APPAREL_PACK") == std::string::npos;
}

// Keeps the order of the loaded page and sorts nothing. The result shares the items with that
// page, and it is empty while no page is loaded.
std::vector<std::shared_ptr<Item>> GetFilteredItemList(const TopShopFilterData& filterData) {
  std::vector<std::shared_ptr<Item>> shown;
  if (!*ZazUrazLogic::itemsList) return shown;
  for (const auto& item : (*ZazUrazLogic::itemsList)->items) {
    if (item && DoRulesAllowToDisplayItem(*item, filterData.shelf) && !filterData.Hides(*item)) shown.push_back(item);
  }
  return shown;
}

// Takes the filter by value, because it clears hideLocked for its own query and the caller's page
// must keep its setting.
std::shared_ptr<const Item> FindNextLocked(TopShopFilterData filterData) {
  // Reads the old setting and clears it in one step. If locked items were not being hidden there
  // is nothing to reveal; otherwise the list below applies only the owned and brand filters.
  if (!std::exchange(filterData.hideLocked, false)) return nullptr;
  const auto locked = GetFilteredItemList(filterData);
  // Pairs compare the tier first and the level only within the same tier, so tier 1 with level 20
  // comes before tier 2 with level 3. Of equal items, the first on the page wins.
  const auto next = std::ranges::min_element(
      locked, {}, [](const auto& item) { return std::pair(item->minimumTier, item->minimumLevel); });
  // An empty list has no smallest element, and its end must not be dereferenced.
  return next == locked.end() ? nullptr : *next;
}

TopShopDeepLink GetDeepLinkForItem(const Item& item) {
  switch (item.itemType) {
    case ItemType::Bundle:
    case ItemType::Club: return TopShopDeepLink::Clubs;
    case ItemType::Ball: return TopShopDeepLink::Balls;
    case ItemType::Snack:
    case ItemType::Bag: return TopShopDeepLink::Other;
    case ItemType::Gear: return TopShopDeepLink::Apparel;
    default:
      // A type without a tab is logged, and the player still lands on Deals.
      DebugUtils::LogError("NO DEPARTMENT FOR THIS ITEM TYPE ->  " + NameOf(item.itemType));
      return TopShopDeepLink::Deals;
  }
}

// Tab and department sit in one table so that a new category gets both at once. They can differ:
// BallEffects opens the Balls tab but belongs to Accessories, and Bundles has a tab but no
// department.
static std::pair<TopShopDeepLink, Department> PlaceOf(ItemCategory category) {
  using enum ItemCategory;
  using Tab = TopShopDeepLink;
  switch (category) {
    case Drivers:
    case Woods_Hybrids:
    case Irons:
    case Wedges:
    case Putters:
    case ClubSets: return {Tab::Clubs, Department::Clubs};
    case Bundles: return {Tab::Clubs, Department::None};
    case Balls:
    case PremiumBalls:
    case SponsoredBalls: return {Tab::Balls, Department::Balls};
    case BallEffects: return {Tab::Balls, Department::Accessories};
    case Avatars:
    case ZuzuGear: return {Tab::Apparel, Department::Apparel};
    case Drinks:
    case Enhancements:
    case Passes:
    case Subscriptions: return {Tab::Other, Department::Accessories};
    case Recommended: return {Tab::Recommended, Department::None};
    default: return {Tab::Deals, Department::None};
  }
}
TopShopDeepLink GetDeepLinkForCategory(ItemCategory category) { return PlaceOf(category).first; }
Department DepartmentFromDeepLinkAsset(ItemCategory category) { return PlaceOf(category).second; }

Department GetZazurazDepartmentFromTopShopDeepLink(TopShopDeepLink link) {
  if (link == TopShopDeepLink::Apparel) return Department::Apparel;
  if (link != TopShopDeepLink::Deals) return Department::Clubs;
  // Only the Deals link depends on the promotion that was followed. With a promotion for Wedges
  // the result is Clubs; without one, the category None ends in the table's default and gives no
  // department.
  const auto& asset = *ZazUrazLogic::deepLinkedPromoAsset;
  return DepartmentFromDeepLinkAsset(asset ? asset->category : ItemCategory::None);
}
}  // namespace TopShopLogic
