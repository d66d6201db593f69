#pragma once
#include "progression/levels/LevelMessages.h"

struct EquipmentDef;
struct FeaturePurchase;
struct Item;
struct ItemWrapper;

// The items that a level or a tier offers, in the order in which they are shown.
namespace LevelUpOffers {
enum class DisplayMode { Feature, Rental, Unlock, Tier };

struct ItemDef {
  std::string id;  // of an equipment definition
  DisplayMode mode = DisplayMode::Tier;
  std::shared_ptr<const Item> item{};  // null until the catalogue is loaded, or if it lacks the id
};

// Lists each id at most once per mode, and only if this client can show the item.
std::vector<ItemDef> BuildLevelItemList(const NewLevelMessage& message);
std::vector<ItemDef> BuildTierItemList(const NewTierMessage& message);
bool ItemAvaliableOnMobile(const std::string& id);
bool HasRentalItem(const std::vector<ItemDef>& list);

// Orders for accepted offers
FeaturePurchase PurchaseLevelUpItem(const ItemWrapper& wanted);
FeaturePurchase RentLevelUpItem(const ItemWrapper& wanted);  // free of charge
}  // namespace LevelUpOffers
