/*
 * Describes a ball set as data, keeping what the inventory displays apart from the parameters of
 * the ball itself. Code that looks up a ball's colour or texture reads `ballParams`, while the
 * name comes from `inventoryDisplay`.
 */
#pragma once
#include "shop/equipment/EquipmentDef.h"

struct BallSetDef : EquipmentDef {
  struct InventoryDisplay : IconDisplay {
    float distance = 0, spin = 0, feel = 0, durability = 0;
    std::string tiers, modelName, name;
    void Fields(XmlFields& f);
  };
  struct BallParams {
    std::int32_t durability = 0;
    float tweakFeel = 0;
    std::string color, trailColor;
    float trailLength = 0;
    std::string trailEffect, textureId, swingHitId;
    void Fields(XmlFields& f);
  };

  IconDisplay lieIndicatorDisplay;
  InventoryDisplay inventoryDisplay;
  BallParams ballParams;
  void Fields(XmlFields& f) override;
  std::string Name() const override { return inventoryDisplay.name; }
};

// Balls that are sold in several options, such as colours.
struct BallOptionSetDef final : BallSetDef {};
