/*
 * Binds model definitions, with their attachments, material changes and conditions, to XML.
 */
#include "data/MobileAssetDef.h"

#include "engine/data/XmlFields.h"

void ConditionDef::Fields(XmlFields& f) {
  // A condition has the same name, match rule and case attributes as a material definition.
  NameRule::Fields(f);
  f.Attribute("action", action);
  f.Attribute("owner", owner);
}
void MobileAssetDef::Fields(XmlFields& f) {
  f.Element("asset", asset);
  f.List("additionalAssets", "asset", additionalAssets);
  f.List("materials", "material", materialDefs);
  f.List("conditions", "condition", conditions);
}
void SimpleAssetDef::Fields(XmlFields& f) {
  f.Element("prefab", prefab);
  f.Element("material", material);
  f.Element("texture", texture);
}
