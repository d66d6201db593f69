// The functions of `ZazUrazLogic` about single items.
#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/FindFirst.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "net/api/catalogue/GetSetOfTheWeekRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace ZazUrazLogic {
// The result points into `effects`, so it must not be used after the wrapper or its options are
// gone.
const ItemGroupItem* GetEffectSubset(const ItemWrapper* effects, std::string_view groupKey) {
  if (!effects) return nullptr;
  return FindFirst(effects->itemGroupItems, &ItemGroupItem::itemGroupKey, groupKey);
}

ItemCategory GetItemCategory(std::string_view clubClass) {
  using enum ItemCategory;
  // Names must match exactly, including case. Several names share a category: "PW" and "LW" both
  // give `Wedges`, and "P" means the same as "Putter".
  static constexpr std::pair<std::string_view, ItemCategory> categories[] = {
      {"Driver", Drivers}, {"Wood", Woods_Hybrids}, {"Hybrid", Woods_Hybrids},
      {"Iron", Irons},     {"PW", Wedges},          {"AW", Wedges},
      {"SW", Wedges},      {"LW", Wedges},          {"Putter", Putters},
      {"P", Putters}};
  for (const auto& [name, category] : categories) {
    if (name == clubClass) return category;
  }
  // An unknown class, or an empty one, gives the category `None` rather than an error.
  return None;
}

ZazUrazDepartment GetDepartmentFromItem(const Item& item) {
  // Coins are checked before the type, so a ball sold for coins belongs to `CoinGear` and not to
  // `Balls`.
  if (item.IsCoinItem()) return ZazUrazDepartment::CoinGear;
  switch (item.itemType) {
    case ItemType::Bundle: return ZazUrazDepartment::ClubSets;
    case ItemType::Club: return ZazUrazDepartment::Clubs;
    case ItemType::Ball: return ZazUrazDepartment::Balls;
    case ItemType::Snack:
    case ItemType::Bag: return ZazUrazDepartment::Accessories;
    case ItemType::Gear: return ZazUrazDepartment::Apparel;
    default:
      DebugUtils::LogError("NO DEPARTMENT FOR THIS ITEM TYPE ->  " + NameOf(item.itemType));
      // An unexpected type is logged and then treated as a club, so callers get a department that
      // they can show.
      return ZazUrazDepartment::Clubs;
  }
}

bool IsSinglePurchaseLimitExceeded(const Item& item) {
  // A rented item doesn't count as owned here, so a player can still buy what they are renting.
  return item.IsOwned() && !item.IsRented() && SessionLogic::IsSingleInventoryItemId(item.gameObjectId);
}

bool IsItemLockedForPlayer(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Level and tier must both be reached; meeting the minimum exactly is enough. Without a player,
  // every item is locked.
  return !player || player->level < item.minimumLevel || player->tier < item.minimumTier;
}

bool IsSnack(const Item* item, SnackType type) {
  // The cast gives null both for a null item and for one that isn't a snack, so callers needn't
  // check either.
  const auto* snack = dynamic_cast<const Item::Snack*>(item);
  return snack && snack->snackType == type;
}

bool IsItemCountryClubPass(const ItemWrapper& wrapper) {
  return IsSnack(wrapper.item.get(), SnackType::CountryClubTicket);
}

float CalculateRentalPrice(float regularPrice, ItemRentalDuration duration) {
  // Without settings, or without one for this duration, a rental costs the full regular price.
  if (!*rentalPrices) return regularPrice;
  const auto setting = std::ranges::find(**rentalPrices, duration, &RentalSetting::rentalDuration);
  if (setting == (*rentalPrices)->end()) return regularPrice;
  const auto& player = PlayerLogic::CurrentPlayer();
  // The percentage is a share of the price, not a reduction. At 15 percent, 250 gives 37.5, which
  // `ShopOption::PriceIn` rounds up to 38.
  return (player && player->isVipClubMember ? setting->vipCostPercentage : setting->costPercentage) * regularPrice /
         100;
}

// Only a build for a desktop store would use the text of the item's definition instead, and this isn't one.
std::string ItemLongDescription(std::string_view /*definitionId*/, const std::string& description) {
  return description;
}

std::string GetSnackZazUrazText(const ItemWrapper* wrapper) {
  const Item* item = wrapper ? wrapper->item.get() : nullptr;
  // This tests the selected item rather than the wrapper's, and it comes first, so ball effects
  // decide the label whatever the wrapper holds.
  if (IsSnack(selectedItem->get(), SnackType::ZuzuBallEffects)) return ZuzuStrings::zazurazBallEffect();
  if (IsSnack(item, SnackType::LevelUp)) return ZuzuStrings::zazurazLevelUpBoostRange();
  if (IsSnack(item, SnackType::CountryClubTicket) || IsSnack(item, SnackType::CountryClubCourse)) {
    return ZuzuStrings::zazurazAccessoryQuantity();
  }
  // Any other item, and also a null wrapper, gets the label for a duration.
  return ZuzuStrings::zazurazAccessoryDuration();
}

std::shared_ptr<Item> GetItemFromCustomClubSet(const CustomClub& club) {
  // The item is made as an `Item::Club`, so the cast in `SetDepartmentFromItem` finds its class
  // and can set the category. Fields that aren't filled below, such as the prices, keep their
  // defaults.
  const auto item = std::make_shared<Item::Club>();
  ReadText(club.id, item->id);
  item->itemType = ItemType::Club;
  item->name = club.name;
  item->gameObjectId = club.gameObjectId;
  item->imageLarge = club.image;
  item->clubType = club.clubType;
  item->distance = club.distance;
  item->trajectory = club.trajectory;
  item->meterSpeed = club.meterSpeed;
  item->precision = club.precision;
  item->forgiveness = club.forgiveness;
  // Balance, shot shaping and spin are optional in the source, and a missing one becomes 0, which
  // can't be told from a real 0 afterwards.
  item->balance = club.balance.value_or(0);
  item->shotShaping = club.shotShaping.value_or(0);
  item->spin = club.spin.value_or(0);
  return item;
}

// An empty vector gives an empty list, never null. Each club becomes a new item, so changing the
// list doesn't affect `clubs`.
std::shared_ptr<ItemList> GetListFromCustomClub(const std::vector<CustomClub>& clubs) {
  const auto list = std::make_shared<ItemList>();
  for (const CustomClub& club : clubs) list->AddElement(GetItemFromCustomClubSet(club));
  return list;
}
}  // namespace ZazUrazLogic
