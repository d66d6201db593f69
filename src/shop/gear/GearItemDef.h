#pragma once
#include "shop/equipment/BagDef.h"

// An item that grants a piece of gear.
struct GearItemDef final : EquipmentDef {
  std::int32_t level = 0;
  std::string gearCode;  // of the gear that it grants
  void Fields(XmlFields& f) override {
    EquipmentDef::Fields(f);
    f.Attribute("level", level);
    f.Attribute("gearCode", gearCode);
  }
};
struct GearPackDef final : NamedEquipmentDef {};
