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
  std::shared_ptr<const Item> item{};  // once the catalogue has answered, if it knows the id
};

// An id is listed once for each mode, and only when this client can show it.
std::vector<ItemDef> BuildLevelItemList(const NewLevelMessage& message);
std::vector<ItemDef> BuildTierItemList(const NewTierMessage& message);
bool ItemAvaliableOnMobile(const std::string& id);
bool HasRentalItem(const std::vector<ItemDef>& list);

// What is ordered when the player accepts one
FeaturePurchase PurchaseLevelUpItem(const ItemWrapper& wanted);
FeaturePurchase RentLevelUpItem(const ItemWrapper& wanted);  // for nothing
}  // namespace LevelUpOffers
