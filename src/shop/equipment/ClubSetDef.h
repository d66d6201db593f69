#pragma once
#include "shop/equipment/ClubDef.h"

// Clubs that are sold together.
struct ClubSetDef : EquipmentDef {
  ClubDef::InventoryDisplay inventoryDisplay;  // its `name` is the key of the set in searches
  std::string itemList;                        // club ids, separated by commas
  std::string clubClass;
  bool isBundle = false;
  std::string distance;  // "250-270"
  void Fields(XmlFields& f) override;
  std::string Name() const override { return inventoryDisplay.name; }

  int GetMaxDistance() const;  // 0 if `distance` isn't a range
};

struct ClubOptionSetDef final : ClubSetDef {};
