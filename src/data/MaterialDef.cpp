/*
 * Binds the XML of material changes to the members that hold them. Each derived type first calls
 * the Fields of its base, so name rules and property sources are written alike in all kinds of
 * property.
 */
#include "data/MaterialDef.h"

#include "core/text/Extensions.h"
#include "data/VectorDef.h"

void MaterialDef::Fields(XmlFields& f) {
  NameRule::Fields(f);
  f.Element("shader", shader);
  f.Element("material", material);
  f.Attribute("baseMaterial", baseMaterial);
  f.List("floatPropertyList", "floatProperty", floatPropertyList);
  f.List("vectorPropertyList", "vectorProperty", vectorPropertyList);
  f.List("texturePropertyList", "textureProperty", texturePropertyList);
  f.List("colorPropertyList", "colorProperty", colorPropertyList);
}
void MaterialDef::Property::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("source", source);
}
void MaterialDef::FloatProperty::Fields(XmlFields& f) {
  Property::Fields(f);
  f.Attribute("value", value);
}
void MaterialDef::VectorProperty::Fields(XmlFields& f) {
  Property::Fields(f);
  f.Element("vector4", VectorDef{vector});
}
void MaterialDef::ColorProperty::Fields(XmlFields& f) {
  Property::Fields(f);
  std::string hex;
  f.Attribute("hex", hex);
  f.Element("color", ColorDef{color});
  // Applied after the color element, so a hex attribute that isn't empty wins if both are present.
  // Without one, the element's color stays.
  if (!hex.empty()) color = HexColorHelper::HexToRGB(hex);
}
void MaterialDef::TextureProperty::Fields(XmlFields& f) {
  Property::Fields(f);
  f.Element("asset", asset);
}
