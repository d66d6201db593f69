#pragma once
#include "shop/equipment/ClubDef.h"

// Clubs that are sold together.
struct ClubSetDef : EquipmentDef {
  ClubDef::InventoryDisplay inventoryDisplay;  // the set is found by its name there
  std::string itemList;                        // the ids of its clubs
  std::string clubClass;
  bool isBundle = false;
  std::string distance;  // "250-270"
  void Fields(XmlFields& f) override;
  std::string Name() const override { return inventoryDisplay.name; }

  int GetMaxDistance() const;  // 0 when it names no range
};

struct ClubOptionSetDef final : ClubSetDef {};
