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

// The orders that the store offers beside its list, by what an item does on the course.
ENUM(QuickItemSortOrder, None, Distance, MeterSpeed, Precision, Spin, Durability, Recommended)

// What the store's screens share: the list on show, what is chosen in it, and what the store has answered so far.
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
// How many uses of a ball effect are offered in a game, and where there is no such item.
inline constexpr int ballEffectDefaultInGamePurchaseCount = 100, ballEffectBackupInGamePurchaseCount = 250;
inline PlayerWide<std::shared_ptr<ItemWrapper>> ballEffectsItem;  // all of them, as the store sells them
const ItemGroupItem* GetEffectSubset(const ItemWrapper* effects, std::string_view groupKey);  // or none

// Where the player is in the classic store, and where a link leads them
inline PlayerWide<Shelf> currentShelf;
inline PlayerWide<ZazUrazDepartment> loadedDepartment;
inline PlayerWide<ZazUrazDeepLink::Brand> selectedMenuBrand;
inline PlayerWide<std::optional<Brand>> selectedBrand;
inline PlayerWide<ViewType> viewType;
inline PlayerWide<DeepLink> deepLink, backDeepLink;
inline PlayerWide<std::shared_ptr<DeepLinkPromoAsset>> deepLinkedPromoAsset;
bool DisregardDeepLink();  // no link has chosen an item
std::string PanelTitle();

// The list on show. `SetItemList` selects its first item and clears the pending link.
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
std::shared_ptr<Item> GetItem(std::string_view gearCode);  // these three answer nothing where none is listed
std::shared_ptr<Item> GetItem(const Guid& id);
std::shared_ptr<Item> GetItemViaGameObjectId(std::string_view gameObjectId);
bool ItemListContainsBrand(std::string_view brandCode);

// The chosen item. `SetSelectedItem` remembers the one before, and takes the classic store to the item's shelf.
inline PlayerWide<std::shared_ptr<Item>> selectedItem, previousItem;
inline PlayerWide<std::shared_ptr<ItemWrapper>> purchaseItem;  // what the classic store sells next
void SetSelectedItem(std::shared_ptr<Item> item);
void SetDepartmentFromItem(const Item& item);
void SwapItem();

// The two items that are compared
inline PlayerWide<std::shared_ptr<Item>> selectedEntry1, selectedEntry2;
bool SelectedComparisonItem(const std::shared_ptr<Item>& item);  // picks or unpicks it; true when it was picked
bool IsSelectedComparisonItem(const Item& item);
bool IsComparisonMode();
void ClearComparisonItems();

// Answers of the store that outlive a screen; each is absent until it was loaded.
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
std::string GetSnackZazUrazText(const ItemWrapper* wrapper);  // what the player chooses of an accessory
std::shared_ptr<Item> GetItemFromCustomClubSet(const CustomClub& club);
std::shared_ptr<ItemList> GetListFromCustomClub(const std::vector<CustomClub>& clubs);

// Takes the pictures of the classic store's price blocks.
PanelTextureGenerator* GetPanelTextureGenerator(const std::string& templateName);
void DestroyPanelTextureGenerator();
}  // namespace ZazUrazLogic
