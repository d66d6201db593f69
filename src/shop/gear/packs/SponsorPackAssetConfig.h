/*
 * Declares two tables that are loaded from one XML file, with a lookup for each. Instance gives
 * the shared copy, and the lookups return pointers into its vectors, so a result is valid only
 * while those stay unchanged.
 */
#pragma once
#include "core/terms/Tier.h"
#include "data/AssetRef.h"
#include "net/records/SponsorPackData.h"

// The assets of gear pack boxes, and the highest pack tier of each coin room, from "sponsorPackConfig.xml".
struct SponsorPackAssetConfig {
  static constexpr const char* XmlName = "sponsorPackAssetConfig";

  struct SponsorPackAsset {
    std::string sponsorId;
    SponsorPackData::PackTier tier = SponsorPackData::PackTier::Bronze;
    AssetRef asset;
    void Fields(XmlFields& f);
  };
  struct SponsorPackCoinRoomTierLimit {
    std::string roomName;
    // A `Tier`, and not a `PackTier` as in the assets above.
    Tier maxPackTier = Tier::Hack;
    void Fields(XmlFields& f);
  };

  std::vector<SponsorPackAsset> sponsorPackAssets;
  std::vector<SponsorPackCoinRoomTierLimit> coinRoomTierLimits;
  void Fields(XmlFields& f);
  static SponsorPackAssetConfig& Instance();

  // Null if no entry fits, so the caller needs a substitute.
  const SponsorPackAsset* FindByIdTier(std::string_view id, SponsorPackData::PackTier tier) const;
  const SponsorPackCoinRoomTierLimit* CoinLimitsForPool(std::string_view poolName) const;
};
