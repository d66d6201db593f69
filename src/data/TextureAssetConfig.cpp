/*
 * Maps the texture entries of the XML file to a list and finds one of them by its id.
 */
#include "data/TextureAssetConfig.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"

TextureAssetConfig& TextureAssetConfig::Instance() { return Downloaded<TextureAssetConfig>(); }

void TextureAssetConfig::Fields(XmlFields& f) {
  f.List("simpleTextureAssets", "simpleTextureAsset", simpleTextureAssetDefs);
}
void TextureAssetConfig::SimpleTextureAssetDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  // The id is an attribute of the entry, but the image is a child element with fields of its own.
  f.Element("asset", texture);
}
const TextureAssetConfig::SimpleTextureAssetDef* TextureAssetConfig::FindById(std::string_view id) const {
  return FindFirst(simpleTextureAssetDefs, &SimpleTextureAssetDef::id, id);
}
