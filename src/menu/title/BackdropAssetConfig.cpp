/*
 * Maps the schedule of seasonal backdrops to XML and looks up entries by date or id. FindByDate
 * takes the first match in list order, so where periods overlap the earlier entry wins. Its result
 * points into backdropAssets and must not outlive the config.
 */
#include "menu/title/BackdropAssetConfig.h"

#include "engine/data/FindFirst.h"

void BackdropAssetConfig::Fields(XmlFields& f) { f.List("backdropAssets", "backdropAsset", backdropAssets); }
void BackdropAssetConfig::BackdropAsset::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("begin", begin);
  f.Attribute("end", end);
  f.Element("panel", panel);
  f.List("impressionTrackingUrls", "impressionTrackingUrl", impressionTrackingUrls);
}
void BackdropAssetConfig::BackDropPanel::Fields(XmlFields& f) {
  f.Attribute("fadeTime", fadeTime);
  f.Attribute("fadeDelay", fadeDelay);
  f.Element("asset", asset);
}

const BackdropAssetConfig::BackdropAsset* BackdropAssetConfig::FindByDate(const DateTime& date) const {
  for (const BackdropAsset& asset : backdropAssets) {
    const auto begin = FromText<DateTime>(asset.begin), end = FromText<DateTime>(asset.end);
    // The end is exclusive: if one period ends at the moment another begins, only the second
    // applies then. An entry whose begin or end can't be read is skipped.
    if (begin && end && *begin <= date && date < *end) return &asset;
  }
  return nullptr;
}
const BackdropAssetConfig::BackdropAsset* BackdropAssetConfig::FindById(std::string_view id) const {
  return FindFirst(backdropAssets, &BackdropAsset::id, id);
}
