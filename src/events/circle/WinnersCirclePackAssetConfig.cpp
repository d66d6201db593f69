/*
 * Reads the list of winners' circle assets from XML and looks entries up by id or name. The Fields
 * methods bind XML names to members, so their strings must match the file. Instance hands out the
 * downloaded configuration.
 */
#include "events/circle/WinnersCirclePackAssetConfig.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"

WinnersCirclePackAssetConfig& WinnersCirclePackAssetConfig::Instance() {
  return Downloaded<WinnersCirclePackAssetConfig>();
}

void WinnersCirclePackAssetConfig::Fields(XmlFields& f) {
  f.List("winnersCirclePackAssets", "winnersCirclePackAsset", winnersCirclePackAssets);
}
void WinnersCirclePackAssetConfig::WinnersCirclePackAsset::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("name", name);
  f.Element("asset", asset);
}
const WinnersCirclePackAssetConfig::WinnersCirclePackAsset* WinnersCirclePackAssetConfig::FindById(
    std::int32_t id) const {
  // LoadChest passes a target's index here and treats null as a missing pack.
  return FindFirst(winnersCirclePackAssets, &WinnersCirclePackAsset::id, id);
}
const WinnersCirclePackAssetConfig::WinnersCirclePackAsset* WinnersCirclePackAssetConfig::FindByName(
    std::string_view name) const {
  return FindFirst(winnersCirclePackAssets, &WinnersCirclePackAsset::name, name);
}
