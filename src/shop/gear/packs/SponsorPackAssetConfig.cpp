/*
 * Reads the tables of pack assets and coin room limits from XML and searches them. The Fields
 * functions tie each XML name to a member, so a name changed here has to change in the data, too.
 * Both finders take the first match in the order of the file.
 */
#include "shop/gear/packs/SponsorPackAssetConfig.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"

SponsorPackAssetConfig& SponsorPackAssetConfig::Instance() { return Downloaded<SponsorPackAssetConfig>(); }

void SponsorPackAssetConfig::Fields(XmlFields& f) {
  f.List("sponsorPackAssets", "sponsorPackAsset", sponsorPackAssets);
  f.List("coinRoomTierLimits", "coinRoomTierLimit", coinRoomTierLimits);
}
void SponsorPackAssetConfig::SponsorPackAsset::Fields(XmlFields& f) {
  f.Attribute("sponsorId", sponsorId);
  // Together with the sponsor, the tier is the key of an entry.
  f.Attribute("tier", tier);
  f.Element("asset", asset);
}
void SponsorPackAssetConfig::SponsorPackCoinRoomTierLimit::Fields(XmlFields& f) {
  // The attribute is called "name", unlike the member.
  f.Attribute("name", roomName);
  f.Attribute("maxPackTier", maxPackTier);
}

// Both values have to match, and there is no fallback to another tier of the same sponsor.
const SponsorPackAssetConfig::SponsorPackAsset* SponsorPackAssetConfig::FindByIdTier(
    std::string_view id, SponsorPackData::PackTier tier) const {
  return FindFirst(sponsorPackAssets,
                   [&](const SponsorPackAsset& asset) { return asset.sponsorId == id && asset.tier == tier; });
}
const SponsorPackAssetConfig::SponsorPackCoinRoomTierLimit* SponsorPackAssetConfig::CoinLimitsForPool(
    std::string_view poolName) const {
  return FindFirst(coinRoomTierLimits, &SponsorPackCoinRoomTierLimit::roomName, poolName);
}
