#pragma once
#include <map>
#include <memory>
#include <optional>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/Brand.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/PassItem.h"
#include "state/player/PlayerWide.h"

class PanelTextureGenerator;
struct CoinGearItem;
struct CustomClub;
struct DeepLinkPromoAsset;
struct ItemList;
struct PromoAssetWrapper;
struct RentalSetting;

// Sort orders by an item's effect in play, which the store offers beside its list.
ENUM(QuickItemSortOrder, None, Distance, MeterSpeed, Precision, Spin, Durability, Recommended)

// State that the store's screens share: the displayed list, the selected items and cached replies.
namespace ZazUrazLogic {
ENUM(ZazUrazDepartment, Clubs, Balls, Accessories, Brands, ClubSets, CoinGear, Apparel,
     ZazUrazRecommendedItemSubscriptions, None)
// A page of the store.
struct Shelf {
  ZazUrazDepartment department = ZazUrazDepartment::Clubs;
  ItemCategory category = ItemCategory::None;
  bool operator==(const Shelf&) const = default;
};
enum class ViewType { Grid, Detail };
enum class DeepLink { None, TypeView, GridView, DetailView, CountryClub, LinkedPromoAsset, Apparel };

// Ball effects
inline constexpr const char* ballEffectItemId = "JEX_BALL_EFFECTS_OPTION_SET";
inline constexpr const char* flagEffectId = "OLYMPIC";
inline constexpr const char* flagEffectGroupId = "Country Flag";
// Uses per ball effect bought during a game. The backup applies if no item has the default count.
inline constexpr int ballEffectDefaultInGamePurchaseCount = 100, ballEffectBackupInGamePurchaseCount = 250;
inline PlayerWide<std::shared_ptr<ItemWrapper>> ballEffectsItem;  // the store item with all ball effects as options
const ItemGroupItem* GetEffectSubset(const ItemWrapper* effects, std::string_view groupKey);  // null if there is none

// Navigation in the classic store, and pending links
inline PlayerWide<Shelf> currentShelf;
inline PlayerWide<ZazUrazDepartment> loadedDepartment;
inline PlayerWide<ZazUrazDeepLink::Brand> selectedMenuBrand;
inline PlayerWide<std::optional<Brand>> selectedBrand;
inline PlayerWide<ViewType> viewType;
inline PlayerWide<DeepLink> deepLink, backDeepLink;
inline PlayerWide<std::shared_ptr<DeepLinkPromoAsset>> deepLinkedPromoAsset;
bool DisregardDeepLink();  // true if no pending link selects an item
std::string PanelTitle();

// The displayed list. `SetItemList` selects its first item unless a pending link selects one, and clears the link.
inline PlayerWide<std::shared_ptr<ItemList>> itemsList, originalItemsList;
inline PlayerWide<bool> hideLockedItems{true}, hideOwnedItems;
inline PlayerWide<ItemSortOrder> currentSortMethod{ItemSortOrder::All};
inline ProcessWide<Event<void()>> OnItemListChange, OnItemSwap, OnListSort, OnRentalItemUpdate;
void SetItemList(std::shared_ptr<ItemList> list);
void CacheItemList();  // keeps a copy, to undo sorts and filters
void ResetItemListToOriginal();
void HideOwnedItems(bool hide);
void HideLockedItems(bool hide);
void SortBy(ItemSortOrder order);
void SortBy(QuickItemSortOrder order);
std::shared_ptr<Item> GetItem(std::string_view gearCode);  // these three return null if no listed item matches
std::shared_ptr<Item> GetItem(const Guid& id);
std::shared_ptr<Item> GetItemViaGameObjectId(std::string_view gameObjectId);
bool ItemListContainsBrand(std::string_view brandCode);

// The selected item. `SetSelectedItem` stores the previous item, and sets `currentShelf` for the new one.
inline PlayerWide<std::shared_ptr<Item>> selectedItem, previousItem;
inline PlayerWide<std::shared_ptr<ItemWrapper>> purchaseItem;  // offered by the classic store's purchase pages
void SetSelectedItem(std::shared_ptr<Item> item);
void SetDepartmentFromItem(const Item& item);
void SwapItem();

// The two items that are compared
inline PlayerWide<std::shared_ptr<Item>> selectedEntry1, selectedEntry2;
bool SelectedComparisonItem(const std::shared_ptr<Item>& item);  // toggles the item; true if it was added
bool IsSelectedComparisonItem(const Item& item);
bool IsComparisonMode();
void ClearComparisonItems();

// Cached replies of the store, null or empty until loaded.
struct CachedReview {
  Guid itemId;
  std::vector<Review> reviews;
};
inline ProcessWide<std::optional<std::vector<Brand>>> brands;
inline PlayerWide<std::shared_ptr<ItemList>> coinGearItemList;
inline PlayerWide<std::shared_ptr<std::map<std::string, CoinGearItem>>> coinGearItems;  // by game object id
inline PlayerWide<std::shared_ptr<const std::vector<PromoAssetWrapper>>> promoList;
inline ProcessWide<std::shared_ptr<const std::vector<RentalSetting>>> rentalPrices;
inline ProcessWide<std::map<Guid, CachedReview>> cachedReviews;
void SetRentalPrices(const std::vector<RentalSetting>& settings);

// Rules
ItemCategory GetItemCategory(std::string_view clubClass);
ZazUrazDepartment GetDepartmentFromItem(const Item& item);
bool IsSinglePurchaseLimitExceeded(const Item& item);
bool IsItemLockedForPlayer(const Item& item);
bool IsSnack(const Item* item, SnackType type);
bool IsItemCountryClubPass(const ItemWrapper& wrapper);
float CalculateRentalPrice(float regularPrice, ItemRentalDuration duration);  // the caller rounds it up
std::string ItemLongDescription(std::string_view definitionId, const std::string& description);
std::string GetSnackZazUrazText(const ItemWrapper* wrapper);  // label of the option that the player chooses
std::shared_ptr<Item> GetItemFromCustomClubSet(const CustomClub& club);
std::shared_ptr<ItemList> GetListFromCustomClub(const std::vector<CustomClub>& clubs);

// Renders the price blocks of the classic store into textures.
PanelTextureGenerator* GetPanelTextureGenerator(const std::string& templateName);
void DestroyPanelTextureGenerator();
}  // namespace ZazUrazLogic
