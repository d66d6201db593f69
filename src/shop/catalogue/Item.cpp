/*
 * Binds the store's XML to items and answers questions about their sales and ownership. Kinds
 * picks the subclass for an element, and that subclass's Fields first handles the common part,
 * then its own. The sale checks compare the discount's end with the present time, while the
 * ownership checks look through the inventory.
 */
#include "shop/catalogue/Item.h"

#include <algorithm>

void BallStats::Fields(XmlFields& f) {
  f.Element("Spin", spin);
  f.Element("Distance", distance);
  f.Element("Feel", feel);
  f.Element("Durability", durability);
}

void ClubStats::Fields(XmlFields& f) {
  f.Element("ClubType", clubType);
  f.Element("GameClubType", gameClubType);
  f.Element("Distance", distance);
  f.Element("Trajectory", trajectory);
  f.Element("Precision", precision);
  f.Element("Forgiveness", forgiveness);
  f.Element("ShotShaping", shotShaping);
  f.Element("Spin", spin);
  f.Element("MeterSpeed", meterSpeed);
  f.Element("Balance", balance);
}

void Item::Inventory::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("IsEquipped", isEquipped);
  f.Element("Quantity", quantity);
  f.Element("RentalSecondsRemaining", rentalSecondsRemaining);
  f.Element("ConsumableSecondsRemaining", consumableSecondsRemaining);
  f.Element("AllowedForResale", allowedForResale);
  f.Element("ReferenceDate", referenceDate);
}

// The fields for limited apparel, such as `itemsRemaining`, are not bound here. They keep their
// defaults until other code sets them, and until then IsSoldOut is false.
void Item::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("ItemType", itemType);
  f.Element("Category", itemCategory);
  f.Element("Name", name);
  f.Element("MarketingName", marketingName);
  f.Element("PathName", pathName);
  f.Element("DescriptionShort", descriptionShort);
  f.Element("DescriptionLong", descriptionLong);
  f.Element("Price", price);
  f.Element("PriceRetail", priceRetail);
  f.Element("Coins", coins);
  f.Element("Discount", discount);
  f.Element("GameObjectID", gameObjectId);
  f.Element("Color", color);
  f.Element("ImageSmall", imageSmall);
  f.Element("ImageMedium", imageMedium);
  f.Element("ImageLarge", imageLarge);
  f.Element("ImageExtra", imageExtra);
  f.Element("ImageGame", imageGame);
  f.Element("ImageGameID", imageGameId);
  f.Element("IsEnabled", isEnabled);
  f.Element("IsHidden", isHidden);
  f.Element("IsIndividualResale", isIndividualResale);
  f.Element("IsGroupResale", isGroupResale);
  f.Element("IsRentable", isRentable);
  f.Element("IsLimited", isLimitedTime);
  f.Element("SortOrder", sortOrder);
  f.Element("MinimumTier", minimumTier);
  f.Element("MinimumLevel", minimumLevel);
  f.Element("MaximumLevel", maximumLevel);
  f.Element("ItemSetGUID", itemSetGuid);
  f.Element("ItemGroupGUID", itemGroupGuid);
  f.List("SetItemIDs", "ID", setItemIds);
  f.List("GroupItemIDs", "ID", groupItems);
  f.Element("BrandID", brandId);
  f.Element("Brand", brand);
  f.Element("BrandModelID", brandModelId);
  f.Element("BrandModel", brandModel);
  f.Element("GearCode", gearCode);
  f.Element("GearScore", gearScore);
  f.Element("CreatedOn", createdOn);
  f.List("Inventory", "InventoryItem", inventory);
  f.Element("BallStats", ballStats);
  f.Element("ClubStats", clubStats);
  f.Element("StrengthGroup", strengthGroup);
}

// Links each XML kind to the subclass to create. A new subclass needs an entry here, or its own
// Fields is never reached this way.
XmlKinds<Item> Item::Kinds() {
  return {{"Club", Make<Item, Club>},
          {"Ball", Make<Item, Ball>},
          {"Bag", Make<Item, Bag>},
          {"Snack", Make<Item, Snack>},
          {"Avatar", Make<Item, Avatar>}};
}

// Both bases have a Fields method, so each must be called by its qualified name. The stats then
// sit directly beside the item's own elements, unlike the nested `ClubStats` element of a plain
// item.
void Item::Club::Fields(XmlFields& f) {
  Item::Fields(f);
  ClubStats::Fields(f);
}
void Item::Ball::Fields(XmlFields& f) {
  Item::Fields(f);
  BallStats::Fields(f);
}
void Item::Bag::Fields(XmlFields& f) {
  Item::Fields(f);
  f.Element("BagType", bagType);
}
void Item::Snack::Fields(XmlFields& f) {
  Item::Fields(f);
  f.Element("SnackType", snackType);
}
void Item::Avatar::Fields(XmlFields& f) {
  Item::Fields(f);
  f.Element("Gender", gender);
  // The elements count from 1 and the array from 0: AvatarItem1 fills index 0, and AvatarItem10
  // fills index 9.
  for (std::size_t i = 0; i < avatarItems.size(); ++i) {
    f.Element(("AvatarItem" + std::to_string(i + 1)).c_str(), avatarItems[i]);
  }
}

// Only a discount that waits for no event counts. With 60 seconds received at 12:00:00, the sale
// runs up to and including 12:01:00.
bool Item::IsOnSale() const {
  return discount && discount->activationEvent == Discount::ActivationEvent::None &&
         discount->RefreshTime() >= DateTime::UtcNow();
}
// A discount without a number of seconds has no known end, so it is never over.
bool Item::IsSaleOver() const {
  return discount && discount->activationEvent == Discount::ActivationEvent::None && discount->secondsRemaining &&
         discount->RefreshTime() < DateTime::UtcNow();
}
bool Item::IsEquipped() const { return std::ranges::any_of(inventory, &Inventory::isEquipped); }
// Uses the seconds as they were at the reference date; no time that has passed since is
// subtracted.
bool Item::IsRented() const {
  return std::ranges::any_of(inventory, [](const Inventory& owned) { return owned.rentalSecondsRemaining > 0; });
}
