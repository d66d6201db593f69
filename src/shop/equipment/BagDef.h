#pragma once
#include "shop/equipment/EquipmentDef.h"

struct BagDef final : EquipmentDef {
  struct InGameBagDisplay {
    std::string inGameBagImage, iconClassId, brandMakeIconUrl, brandMakeClassId;
    void Fields(XmlFields& f);
  };
  struct BagDisplay : IconDisplay {
    std::string name;
    void Fields(XmlFields& f);
  };
  struct BagParams {
    std::string color;
    void Fields(XmlFields& f) { f.Attribute("color", color); }
  };

  bool isSaveSetup = false;  // keeps sets of clubs and balls
  InGameBagDisplay inGameBagDisplay;
  BagDisplay inventoryDisplay;
  BagParams bagParams;
  void Fields(XmlFields& f) override;
  std::string Name() const override { return inventoryDisplay.name; }
};

// A definition of which only the name is used.
struct NamedEquipmentDef : EquipmentDef {
  std::string name;
  void Fields(XmlFields& f) override {
    EquipmentDef::Fields(f);
    f.Attribute("name", name);
  }
  std::string Name() const override;  // translated if there is a translation
};
struct BagOptionSetDef final : NamedEquipmentDef {};
