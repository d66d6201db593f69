#pragma once
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/object/Object.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "state/player/PlayerWide.h"

class BalanceMark;
class ClickListener;
class TopShopParentEntry;
class UiPanel;
enum class CheckoutAisle;
struct ApparelItem;
struct BallSetItem;
struct ClubDef;
struct Item;
struct ItemGroupItem;
struct ItemWrapper;
struct ShopOption;
struct TopShopData;
struct TopShopFilterData;

// The rules of the store: what the signed-in player sees, may have, and can pay for.
namespace TopShopLogic {
inline constexpr const char* kPremierMemberItemId = "JEX_PREMIER_MEMBER_OPTION_SET";
inline constexpr const char* kPlusMemberItemId = "JEX_PLUS_MEMBER_OPTION_SET";
inline constexpr const char* kDefaultBallGameId = "JEX_Ball_Default";
inline constexpr float kMaxAttributeValue = 10, kMinSliderValue = 0, kMaxSliderValue = 6;
inline constexpr double kItemUpdateFrequency = 0.1;  // seconds between two checks whether a list has scrolled

inline constexpr const char* kDefaultApparelBrand = "JEX";  // of packs, and of gear without a brand
inline constexpr const char* kJexClassicBrandCode = "JEXCL";
// Apparel brands for which the client reports impressions.
inline constexpr const char* ImpressionBrandCodes[] = {"FOXWIND", "SWINGEDGE", "VELMORA",
                                                       "MAX",     "LARKFIELD", "DUNEWAY"};
std::string ApparelBrandCode(ZazUrazDeepLink::Brand brand);  // the default brand for None

// The filters that the player chose last. They are kept from one visit to the next, but not on the device.
struct FilterPreferences {
  bool hideOwned = true, hideLocked = true;
  ItemSortOrder itemSortOrder = ItemSortOrder::Recommended;
  std::vector<std::string> selectedBrands;
};
inline PlayerWide<FilterPreferences> preferences;
inline PlayerWide<std::vector<Weak<TopShopParentEntry>>> selectedEntries;  // picked for a comparison; at most two

// Kinds of items
bool ShowModelLogo(const Item& item);
bool ShowTimer(const Item& item);
bool IsNewItem(const Item& item);
bool IsSold(const Item& item);       // unlike the clubs and the ball that everybody begins with
bool IsSaleItem(const Item& item);   // also when the time of its discount is over
bool IsFlashSale(const Item& item);  // only while it lasts
bool ItemHasBannerStatus(const Item& item);
bool IsLevelUpItem(const Item& item);
bool HasMemberShipStatus(const Item& item);  // a membership that the player's own one includes
bool IsGear(const Item& item);
bool IsApparelPack(const Item& item);
bool IsEquippedApparel(std::string_view gearCode);
bool IsClubSet(const ItemWrapper* wrapper);

// Access and ownership. The id is that of the item, or of a member of its group.
bool ItemWithinTierLimits(const Item& item);
bool ItemWithinLevelLimits(const Item& item);
bool ItemWithinTierAndLevelLimits(const Item& item);
bool IsItemThatCanBeOwned(const Item& item);  // not what is used up, such as balls
bool IsItemThatCanBeRented(const Item& item);
bool IsOwned(const Item& item, const Guid& id);
bool IsRented(const Item& item, const Guid& id);
bool IsOwnedOrRented(const Item& item, const Guid& id);
bool IsOwnedByPlayer(const Item& item);  // by the player's own list, not by what the store said
bool IsOwnedGear(const Item& item);
bool OwnesMemberShipItem(const Item& item);
bool AllItemsInGroupOwned(const Item& item);
bool AllItemsInGroupRented(const Item& item);
bool IsAnyItemRented(const Item& item);
bool IsRentedByPlayer(const TopShopData& shopData);
bool CanBeRented(const Item& item, const Guid& id);
bool CanBeGifted(const Item& item);
// Whether the player may buy, rent or give away this option of the listed item. Use this for every button that leads to
// a checkout or pays there.
bool CanGet(const Item& listed, const ShopOption& option, CheckoutAisle aisle);

// Prices
bool HasEnoughCredits(std::int32_t price);
bool CanAfford(const ShopOption& chosen, CheckoutAisle aisle);    // for a quantity of one; the server decides
std::string RentalExpiration(ItemRentalDuration rentalDuration);  // the period, in the player's language
double LongestRentalItemRemaining(const Item& item);              // seconds; below zero when none is running

// After a purchase
void AddItemToInventory(const Item& bought, const Guid& purchaseId);
// Deducts the price unless the server reports the new balance itself. `price` and `balance` are from before the
// request.
void UpdatePlayerBalance(const ShopOption& bought, std::int32_t price, const BalanceMark& balance);

// Item cards
std::shared_ptr<TopShopData> CreateTopShopDataForSingleItem(std::shared_ptr<Item> item);
std::shared_ptr<const ClubDef> EquippedClub(std::string_view clubType);  // the player's club of that class, or none
const BallSetItem* EquippedBall();
std::shared_ptr<ApparelItem> ApparelItemFor(const Item& item);  // null if the item isn't gear

struct ItemInventoryDisplay {
  float precision = 0, forgiveness = 0, shaping = 0, spin = 0, meterSpeed = 0, balance = 0;  // of clubs
  float distance = 0, feel = 0, durability = 0;                                              // of balls, with spin
};
ItemInventoryDisplay GetItemInventoryDisplay(const Item& item);  // all 0 for an item without a definition
constexpr float SliderValueClamped(float value) { return value / kMaxAttributeValue; }
constexpr float ClampSpecSlider(float value) { return value / (kMinSliderValue + kMaxSliderValue); }
std::vector<ItemGroupItem>& SortByPrice(std::vector<ItemGroupItem>& groupItems);

// Lists
bool OffersComparison(ZazUrazLogic::ZazUrazDepartment department);
bool DoRulesAllowToDisplayItem(const Item& item, const ZazUrazLogic::Shelf& shelf);
std::vector<std::shared_ptr<Item>> GetFilteredItemList(const TopShopFilterData& filterData);  // of the loaded page
// The next item to unlock among those that are hidden only because they are locked, or null.
std::shared_ptr<const Item> FindNextLocked(TopShopFilterData filterData);
// Builds the tiles within `buffer` units of the view, and takes the others away.
void UpdateItemEntries(const std::vector<Ref<TopShopParentEntry>>& entryList, const UiPanel& scrollViewPanel,
                       ClickListener& clickListener, float buffer);

// Tabs and departments. A category's tab and its department can differ.
TopShopDeepLink GetDeepLinkForItem(const Item& item);
TopShopDeepLink GetDeepLinkForCategory(ItemCategory category);
ZazUrazLogic::ZazUrazDepartment DepartmentFromDeepLinkAsset(ItemCategory category);
ZazUrazLogic::ZazUrazDepartment GetZazurazDepartmentFromTopShopDeepLink(TopShopDeepLink link);
}  // namespace TopShopLogic
