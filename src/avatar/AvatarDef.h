#pragma once
#include "shop/equipment/EquipmentDef.h"
#include "state/player/PlayerEnums.h"

// A figure that new players can choose.
struct AvatarDef final : EquipmentDef {
  bool isDefault = false;
  Gender gender = Gender::Female;
  std::string asset, name;
  void Fields(XmlFields& f) override {
    EquipmentDef::Fields(f);
    f.Attribute("default", isDefault);
    f.Attribute("gender", [this](const std::string& text) { gender = text == "m" ? Gender::Male : Gender::Female; });
    f.Attribute("asset", asset);
    f.Attribute("name", name);
  }
  std::string Name() const override { return name; }
};
