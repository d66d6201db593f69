/*
 * Maps the XML of a ball set to its definition: the common equipment fields first, then two
 * displays and the parameters, each read by its own `Fields`.
 */
#include "shop/equipment/BallSetDef.h"

void BallSetDef::Fields(XmlFields& f) {
  EquipmentDef::Fields(f);
  f.Element("lieIndicatorDisplay", lieIndicatorDisplay);
  f.Element("inventoryDisplay", inventoryDisplay);
  f.Element("ballParams", ballParams);
}

void BallSetDef::InventoryDisplay::Fields(XmlFields& f) {
  IconDisplay::Fields(f);
  f.Attribute("distance", distance);
  f.Attribute("spin", spin);
  f.Attribute("feel", feel);
  f.Attribute("durability", durability);
  f.Attribute("tiers", tiers);
  f.Attribute("modelName", modelName);
  f.Attribute("name", name);
}

// This `durability` is a whole number and separate from the one in `InventoryDisplay`, so a change
// to one attribute doesn't reach the other.
void BallSetDef::BallParams::Fields(XmlFields& f) {
  f.Attribute("durability", durability);
  f.Attribute("tweakFeel", tweakFeel);
  f.Attribute("color", color);
  f.Attribute("trailColor", trailColor);
  f.Attribute("trailLength", trailLength);
  f.Attribute("trailEffect", trailEffect);
  f.Attribute("textureId", textureId);
  f.Attribute("swingHitId", swingHitId);
}
