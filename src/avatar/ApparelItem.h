#pragma once
#include "shop/gear/GearConfig.h"

struct Player;

// A piece of apparel as the wardrobe and the store show it, at the level that the player has of it.
struct ApparelItem {
  std::optional<GearDef> gear;                         // absent for a code that nothing defines
  std::optional<GearDef::GearLevel> gearLevel;         // absent when the gear lists no such level
  std::optional<GearConfig::UpgradeCost> upgradeCost;  // of the next level
  std::int32_t level = 1, cardCount = 0;
  std::string assetId;  // which of its looks

  ApparelItem() = default;
  ApparelItem(std::string_view gearCode, std::string assetId);
  ApparelItem(const GearDef* def, std::string assetId) { Init(def, std::move(assetId)); }
  static ApparelItem Of(const Player& owner, std::string_view gearCode, std::string assetId);  // at their level

  void Init(const GearDef* def, std::string id);
  void UpdateGearData();  // after the player's progress changed

 private:
  void SetProgress(std::int32_t newLevel, std::int32_t cards);
};
