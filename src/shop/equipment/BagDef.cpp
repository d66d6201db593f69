/*
 * Maps the XML of bags to their definitions, with one `Fields` for each nested element, and looks
 * up the names of definitions that have little else. The quoted names belong to the data format,
 * whatever the members are called.
 */
#include "shop/equipment/BagDef.h"

#include "core/strings/StringTable.h"

void BagDef::Fields(XmlFields& f) {
  EquipmentDef::Fields(f);
  f.Attribute("isSaveSetup", isSaveSetup);
  f.Element("inGameBagDisplay", inGameBagDisplay);
  f.Element("inventoryDisplay", inventoryDisplay);
  f.Element("bagParams", bagParams);
}
void BagDef::InGameBagDisplay::Fields(XmlFields& f) {
  f.Attribute("inGameBagImage", inGameBagImage);
  f.Attribute("iconClassId", iconClassId);
  f.Attribute("brandMakeIconUrl", brandMakeIconUrl);
  f.Attribute("brandMakeClassId", brandMakeClassId);
}
void BagDef::BagDisplay::Fields(XmlFields& f) {
  IconDisplay::Fields(f);
  f.Attribute("name", name);
}

// Here `name` is a string key, while `BagDef` returns its display name unchanged.
std::string NamedEquipmentDef::Name() const { return StringTable::GetString(name); }
