/*
 * Sorts items into the store's departments, by type or by the finer category, and gives the
 * departments their texts in the player's language. A typical path is from an item to its
 * department and from there to the text. The two item mappings never yield Brands or CoinGear,
 * which only have texts here.
 */
#include "shop/catalogue/DepartmentTexts.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"

using StringTable::GetExpandedString;
using ZazUrazLogic::ZazUrazDepartment;

namespace EnumConverter {
// A bundle counts as a club set. Snacks and bags share Accessories, which is also the fallback for
// a type without a case, such as None, after an error in the log.
ZazUrazDepartment ItemTypeToZazUrazType(ItemType type) {
  switch (type) {
    case ItemType::Bundle: return ZazUrazDepartment::ClubSets;
    case ItemType::Club: return ZazUrazDepartment::Clubs;
    case ItemType::Ball: return ZazUrazDepartment::Balls;
    case ItemType::Gear: return ZazUrazDepartment::Apparel;
    case ItemType::Snack:
    case ItemType::Bag: return ZazUrazDepartment::Accessories;
    default:
      DebugUtils::LogError("Unrecognized or illegal Itemtype in ZazUrazRecommendedItem");
      return ZazUrazDepartment::Accessories;
  }
}

// Several categories fold into one department: drivers, irons and putters all give Clubs. An
// unlisted category is logged as a warning with its name, and falls back to Accessories.
ZazUrazDepartment ItemCategoryToZazUrazType(ItemCategory category) {
  switch (category) {
    case ItemCategory::Drivers:
    case ItemCategory::Woods_Hybrids:
    case ItemCategory::Irons:
    case ItemCategory::Wedges:
    case ItemCategory::Putters: return ZazUrazDepartment::Clubs;
    case ItemCategory::Bundles:
    case ItemCategory::CoinGear:
    case ItemCategory::ClubSets: return ZazUrazDepartment::ClubSets;
    case ItemCategory::Balls:
    case ItemCategory::PremiumBalls:
    case ItemCategory::SponsoredBalls: return ZazUrazDepartment::Balls;
    case ItemCategory::ZuzuGear: return ZazUrazDepartment::Apparel;
    case ItemCategory::Drinks:
    case ItemCategory::ZazUrazRecommendedItemSubscriptions: return ZazUrazDepartment::Accessories;
    default:
      DebugUtils::LogWarning("Unrecognized or illegal Itemtype in ZazUrazRecommendedItem" + NameOf(category));
      return ZazUrazDepartment::Accessories;
  }
}

// A department without a case gives an empty string and no log entry, so callers must cope with a
// blank name.
std::string ZazUrazDepartmentToLocalizedString(ZazUrazDepartment department) {
  switch (department) {
    case ZazUrazDepartment::Clubs: return GetExpandedString("Generic.Clubs");
    case ZazUrazDepartment::Balls: return GetExpandedString("Generic.balls");
    case ZazUrazDepartment::Accessories: return GetExpandedString("Generic.Accessories");
    case ZazUrazDepartment::Brands: return GetExpandedString("Generic.Brands");
    case ZazUrazDepartment::ClubSets: return GetExpandedString("ZazUraz.ClubSets");
    case ZazUrazDepartment::CoinGear: return GetExpandedString("Generic.CoinGear");
    case ZazUrazDepartment::Apparel: return GetExpandedString("Generic.Apparel");
    default: return {};
  }
}

}  // namespace EnumConverter
