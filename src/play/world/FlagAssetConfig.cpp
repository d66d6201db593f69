/*
 * Ties the flag and pole assets of each entry to XML and looks entries up by id in the shared
 * instance.
 */
#include "play/world/FlagAssetConfig.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"

FlagAssetConfig& FlagAssetConfig::Instance() { return Downloaded<FlagAssetConfig>(); }

void FlagAssetConfig::Fields(XmlFields& f) { f.List("simpleFlagAssets", "simpleFlagAsset", simpleFlagAssets); }
void FlagAssetConfig::SimpleFlagAssetDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Element("flag", flag);
  f.Element("pole", pole);
}
// Does not fall back to "Default" itself; a caller must ask for that id.
const FlagAssetConfig::SimpleFlagAssetDef* FlagAssetConfig::FindById(std::string_view id) const {
  return FindFirst(simpleFlagAssets, &SimpleFlagAssetDef::id, id);
}
