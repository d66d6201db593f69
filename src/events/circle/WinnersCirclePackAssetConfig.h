#pragma once
#include "data/AssetRef.h"
#include "engine/data/XmlFields.h"

// The assets from "winnersCirclePackConfig.xml": a chest for each target, and the files that the screens need.
struct WinnersCirclePackAssetConfig {
  static constexpr const char* XmlName = "winnersCircleAssetConfig";

  struct WinnersCirclePackAsset {
    std::int32_t id = 0;  // of a chest: the target's index
    std::string name;
    AssetRef asset;
    void Fields(XmlFields& f);
  };
  std::vector<WinnersCirclePackAsset> winnersCirclePackAssets;
  void Fields(XmlFields& f);
  static WinnersCirclePackAssetConfig& Instance();

  const WinnersCirclePackAsset* FindById(std::int32_t id) const;
  const WinnersCirclePackAsset* FindByName(std::string_view name) const;
};
