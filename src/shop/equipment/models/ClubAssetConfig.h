/*
 * Describes which bundles hold the models and materials of a club. Heads and shafts each map an
 * asset id to a list of bundle names; a head can also change the shaft's mesh and placement for a
 * category of clubs.
 */
#pragma once
#include <optional>

#include "engine/data/XmlFields.h"
#include "engine/object/Transform.h"

// The asset bundles of club heads and shafts, from "clubAssetConfig.xml".
struct ClubAssetConfig {
  static constexpr const char* XmlName = "clubAssetConfig";

  struct Shaft {
    // Empty if the override changes only the placement.
    std::string mesh;
    // An empty value leaves that part of the model's own transform as it is.
    std::optional<Vector4> position, scale;
    std::optional<Vector3> rotation;  // degrees
    void Fields(XmlFields& f);
  };
  struct ClubOverride {
    // Compared with the category that `LoadClubsCommand` derives, so "Wedge" stands for "AW",
    // "LW", "PW" and "SW".
    std::string category;
    Shaft shaft;
    void Fields(XmlFields& f);
  };
  struct AssetMapping {
    std::string assetId;
    std::vector<std::string> assetNames;  // the most specific first
    void Fields(XmlFields& f);
  };
  struct HeadAssetMapping : AssetMapping {
    std::vector<ClubOverride> clubOverrides;
    void Fields(XmlFields& f);
    const ClubOverride* FindClubOverride(std::string_view category) const;
  };

  std::vector<HeadAssetMapping> heads;
  std::vector<AssetMapping> shafts;
  void Fields(XmlFields& f);
  static ClubAssetConfig& Instance();

  const HeadAssetMapping* FindHeadById(std::string_view assetId) const;
  const AssetMapping* FindShaftById(std::string_view assetId) const;
};
