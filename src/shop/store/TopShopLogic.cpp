// Kinds of items, and whether the player may get them or has them.
#include "shop/store/TopShopLogic.h"

#include "core/terms/JexMembershipStatus.h"
#include "shop/catalogue/Discount.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/rentals/RentalRules.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/store/TopShopData.h"
#include "state/player/PlayerLogic.h"

namespace TopShopLogic {
static constexpr double daysThatAnItemIsNew = 60;

static bool IsCourseItem(const Item& item) { return ZazUrazLogic::IsSnack(&item, SnackType::CountryClubCourse); }
static bool IsClubOrBundle(const Item& item) {
  return item.itemType == ItemType::Club || item.itemType == ItemType::Bundle;
}
// Limited apparel is left out here, and so can't count as owned in IsItemThatCanBeOwned.
static bool IsPermanentGear(const Item& item) { return IsGear(item) && !item.isLimitedApparelItem; }
static bool IsMembershipOffer(const Item& item) {
  return item.itemType == ItemType::Snack &&
         (item.gameObjectId == kPremierMemberItemId || item.gameObjectId == kPlusMemberItemId);
}

bool ShowModelLogo(const Item& item) { return item.itemType != ItemType::Snack && !IsPermanentGear(item); }
bool ShowTimer(const Item& item) { return item.isLimitedApparelItem; }
// Only clubs, bundles and balls can fail this test: they need a coin price or a retail price above
// 0. Everything else counts as sold.
bool IsSold(const Item& item) {
  const bool isEquipment = IsClubOrBundle(item) || item.itemType == ItemType::Ball;
  return !isEquipment || item.IsCoinItem() || item.RetailPrice() > 0;
}
// An age of 59.9 days is still new, exactly 60 is not. A creation date in the future gives a
// negative age and counts as new, too.
bool IsNewItem(const Item& item) { return (DateTime::UtcNow() - item.createdOn).TotalDays() < daysThatAnItemIsNew; }
bool IsSaleItem(const Item& item) {
  // The discount offered after a rental is not a sale.
  return item.discount && item.discount->activationEvent != Discount::ActivationEvent::PostRentalDiscount;
}
bool IsFlashSale(const Item& item) { return item.IsOnSale(); }
bool ItemHasBannerStatus(const Item& item) { return IsNewItem(item) || IsSaleItem(item); }
bool IsLevelUpItem(const Item& item) { return ZazUrazLogic::IsSnack(&item, SnackType::LevelUp); }
bool IsGear(const Item& item) { return item.itemType == ItemType::Gear; }
bool IsApparelPack(const Item& item) { return item.brandModel && item.brandModel->brandModelCode == "APPAREL_PACK"; }
bool IsClubSet(const ItemWrapper* wrapper) { return wrapper && !wrapper->itemSetItems.empty(); }

bool HasMemberShipStatus(const Item& item) {
  if (!ZazUrazLogic::IsSnack(&item, SnackType::PremierMembership)) return false;
  const JexMembershipStatus status = PlayerLogic::CurrentMembershipStatus();
  // A Plus offer is covered by any membership, a Premier offer only by Premier. This relies on
  // Premier and Plus both ranking above None in the enum, and on the item's name containing the
  // word.
  return (item.name.find("Plus") != std::string::npos && status > JexMembershipStatus::None) ||
         (item.name.find("Premier") != std::string::npos && status == JexMembershipStatus::Premier);
}

bool IsEquippedApparel(std::string_view gearCode) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // An empty code must be refused here, or it would match any slot whose code is empty as well.
  if (!player || gearCode.empty()) return false;
  const PlayerEquippedGear& worn = player->playerEquippedGear;
  return gearCode == worn.headwearCode || gearCode == worn.shirtCode || gearCode == worn.pantsCode ||
         gearCode == worn.footwearCode || gearCode == worn.gloveCode;
}

bool ItemWithinTierLimits(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Without a player nothing is within the limits, so the ownership and rental tests built on them
  // fail as well.
  return player && player->tier >= item.minimumTier;
}
bool ItemWithinLevelLimits(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // A maximum of 0 means no upper limit: 5 to 10 admits levels 5 through 10, while 5 to 0 admits
  // level 5 and everything above.
  return player && player->level >= item.minimumLevel && (item.maximumLevel == 0 || player->level <= item.maximumLevel);
}
bool ItemWithinTierAndLevelLimits(const Item& item) {
  return ItemWithinTierLimits(item) && ItemWithinLevelLimits(item);
}

// The limits are part of the answer. IsOwned builds on it, so an item outside the player's tier or
// level does not count as owned there, whatever its inventory says.
bool IsItemThatCanBeOwned(const Item& item) {
  return ItemWithinTierAndLevelLimits(item) &&
         (IsClubOrBundle(item) || IsMembershipOffer(item) || IsPermanentGear(item));
}
bool IsItemThatCanBeRented(const Item& item) { return ItemWithinTierAndLevelLimits(item) && IsClubOrBundle(item); }

// An inventory entry with no rental time is a purchase. Any other value, even a negative one,
// marks a rental, so an entry counts as exactly one of the two.
static bool IsCurrentlyOwned(const Item& item, const Guid& id) {
  return std::ranges::any_of(
      item.inventory, [&](const Item::Inventory& held) { return held.id == id && held.rentalSecondsRemaining == 0; });
}
static bool IsCurrentlyRented(const Item& item, const Guid& id) {
  return std::ranges::any_of(
      item.inventory, [&](const Item::Inventory& held) { return held.id == id && held.rentalSecondsRemaining != 0; });
}
// An item without a group is its own only member.
static bool HoldsForWholeGroup(const Item& item, bool (*holds)(const Item&, const Guid&)) {
  // The empty case needs its own answer, because all_of is true for an empty range and would
  // report every ungrouped item as held.
  if (item.groupItems.empty()) return holds(item, item.id);
  return std::ranges::all_of(item.groupItems, [&](const Guid& member) { return holds(item, member); });
}

bool IsOwned(const Item& item, const Guid& id) { return IsItemThatCanBeOwned(item) && IsCurrentlyOwned(item, id); }
bool IsRented(const Item& item, const Guid& id) { return IsItemThatCanBeRented(item) && IsCurrentlyRented(item, id); }
bool IsOwnedOrRented(const Item& item, const Guid& id) { return IsOwned(item, id) || IsRented(item, id); }
bool IsOwnedGear(const Item& item) { return GearLogic::DoesPlayerOwnGear(item.gameObjectId); }
// Asks the player's own records instead of the item's inventory, and applies no tier or level
// limits, so it can differ from IsOwned for the same item.
bool IsOwnedByPlayer(const Item& item) {
  return PlayerLogic::OwnedByPlayer(item.id) || (IsGear(item) && IsOwnedGear(item));
}

bool OwnesMemberShipItem(const Item& item) {
  if (!IsMembershipOffer(item)) return false;
  const auto offered =
      item.gameObjectId == kPremierMemberItemId ? JexMembershipStatus::Premier : JexMembershipStatus::Plus;
  // The status must match exactly: a Premier member does not own the Plus offer here, although
  // HasMemberShipStatus counts it as covered.
  return PlayerLogic::CurrentMembershipStatus() == offered;
}

static bool HasRunningSubscription(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return false;
  // A power-up matches by id or by name, and the first match alone decides. Those without a
  // definition are skipped.
  const auto held = std::ranges::find_if(player->powerUpItems, [&](const PowerUpItem& powerUp) {
    const auto def = powerUp.Def();
    return def && (def->id == item.gameObjectId || def->Name() == item.name);
  });
  // Once the subscription can be renewed it no longer counts as running, which allows it to be
  // bought again.
  return held != player->powerUpItems.end() && held->gracePeriod && !held->CanRenew();
}

// The order matters. Notebooks and subscriptions are answered from the player's record before the
// ownership test, which admits only clubs, bundles, membership offers and permanent gear.
// Memberships and gear are then settled by status and level before the inventory is searched.
bool AllItemsInGroupOwned(const Item& item) {
  if (ZazUrazLogic::IsSnack(&item, SnackType::CourseNotebook)) {
    const auto& player = PlayerLogic::CurrentPlayer();
    return player && player->ownsCourseNotebook;
  }
  if (item.itemCategory == ItemCategory::Subscriptions) return HasRunningSubscription(item);
  if (!IsItemThatCanBeOwned(item)) return false;
  if (IsMembershipOffer(item)) return OwnesMemberShipItem(item);
  // The path name serves as the gear code. A level above 0 is enough to own the gear; at 0 the
  // inventory decides.
  if (IsPermanentGear(item) && GearLogic::CurrentLevelForGearCode(item.pathName) > 0) return true;
  return HoldsForWholeGroup(item, IsCurrentlyOwned);
}
bool AllItemsInGroupRented(const Item& item) {
  return IsItemThatCanBeRented(item) && HoldsForWholeGroup(item, IsCurrentlyRented);
}
// Looks at the group's members only, so an item without a group gives false even if it is rented
// itself. Tier and level are not checked.
bool IsAnyItemRented(const Item& item) {
  return std::ranges::any_of(item.groupItems, [&](const Guid& member) { return IsCurrentlyRented(item, member); });
}
bool IsRentedByPlayer(const TopShopData& shopData) {
  // A loaded club set is judged as a whole and takes precedence over the selected item. IsClubSet
  // accepts null, so this works before the options are loaded.
  if (IsClubSet(shopData.purchaseItem.get())) return PlayerLogic::ClubSetRentedByPlayer(*shopData.purchaseItem);
  return shopData.selectedItem && PlayerLogic::ClubRentedByPlayer(*shopData.selectedItem);
}

// Needs the id of the option, because another loft or colour of the same club may be held while
// this one is still free to rent.
bool CanBeRented(const Item& item, const Guid& id) {
  return IsClubOrBundle(item) && item.isRentable && item.isIndividualResale && !item.isHidden &&
         !IsOwnedOrRented(item, id);
}
bool CanBeGifted(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Players of the Hack tier can't give anything away, and neither coin items nor course items can
  // be given.
  return player && player->tier != Tier::Hack && item.IsGiftable() && !item.IsCoinItem() && item.isIndividualResale &&
         !IsCourseItem(item);
}

// True for the player's own membership shortly before its end.
static bool CanBeRenewed(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const PowerUpItem* held = player ? PlayerLogic::GetPremierMembershipPowerUpItem(*player) : nullptr;
  using PlayerLogic::GetMembershipStatusFromString;
  // Compares the membership levels that the two ids stand for, not the ids, so a renewal is
  // recognised even if the ids differ.
  return held && held->CanRenew() &&
         GetMembershipStatusFromString(held->id) == GetMembershipStatusFromString(item.gameObjectId);
}

static bool CanBeBought(const Item& listed, const ShopOption& option) {
  // Renewal has to come first: the player still has this membership, so the HasMemberShipStatus
  // test below would refuse it.
  if (CanBeRenewed(listed)) return true;
  if (ZazUrazLogic::IsSinglePurchaseLimitExceeded(listed) || HasMemberShipStatus(listed)) return false;
  if (ZazUrazLogic::IsSnack(&listed, SnackType::CourseNotebook)) return !AllItemsInGroupOwned(listed);
  switch (listed.itemType) {
    case ItemType::Club:
      // After a purchase, the player's list of owned items also contains rentals, even expired ones.
      return !option.item->isHidden && !IsOwned(listed, option.id) &&
             (RentalRules::IsRented(option.item->gameObjectId) || !IsOwnedByPlayer(*option.item));
    // Balls are used up, so having some already does not prevent buying more.
    case ItemType::Ball: return listed.isIndividualResale;
    case ItemType::Gear:
      return !listed.IsSoldOut() && !listed.IsMaxedApparel() && !listed.IsEquipped() && !AllItemsInGroupOwned(listed);
    default: return !PlayerLogic::OwnedByPlayer(listed.id) && !IsOwned(listed, listed.id);
  }
}

bool CanGet(const Item& listed, const ShopOption& option, CheckoutAisle aisle) {
  // The lofts and colours of a club are items of their own.
  if (aisle == CheckoutAisle::Gift) return CanBeGifted(listed.itemType == ItemType::Club ? *option.item : listed);
  // A snack is judged by the limits of the listed item, everything else by those of the chosen
  // option, which may ask for a higher tier or level.
  if (!ItemWithinTierAndLevelLimits(listed.itemType == ItemType::Snack ? listed : *option.item)) return false;
  if (aisle == CheckoutAisle::Purchase) return CanBeBought(listed, option);
  // Each item has its own inventory, so a rental must be free in both: the option's item and the
  // listed item are each asked about the same id.
  return CanBeRented(*option.item, option.id) && !IsOwnedOrRented(listed, option.id);
}
}  // namespace TopShopLogic
