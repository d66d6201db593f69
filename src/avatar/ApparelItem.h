#pragma once
#include "shop/gear/GearConfig.h"

struct Player;

// A piece of apparel for the wardrobe and the store, at the player's level.
struct ApparelItem {
  std::optional<GearDef> gear;                         // empty for an unknown code
  std::optional<GearDef::GearLevel> gearLevel;         // empty if the gear has no such level
  std::optional<GearConfig::UpgradeCost> upgradeCost;  // of the next level
  std::int32_t level = 1, cardCount = 0;
  std::string assetId;  // one of the gear's looks

  ApparelItem() = default;
  ApparelItem(std::string_view gearCode, std::string assetId);
  ApparelItem(const GearDef* def, std::string assetId) { Init(def, std::move(assetId)); }
  static ApparelItem Of(const Player& owner, std::string_view gearCode, std::string assetId);  // at the owner's level

  void Init(const GearDef* def, std::string id);
  void UpdateGearData();  // after the player's progress changed

 private:
  void SetProgress(std::int32_t newLevel, std::int32_t cards);
};
