#pragma once
#include "data/MobileAssetDef.h"

// How the flags of the holes look: "flagAssetConfig.xml".
struct FlagAssetConfig {
  static constexpr const char* XmlName = "flagAssetConfig";

  struct SimpleFlagAssetDef {
    std::string id;  // "Default" stands in for unknown ones
    SimpleAssetDef flag, pole;
    void Fields(XmlFields& f);
  };
  std::vector<SimpleFlagAssetDef> simpleFlagAssets;
  void Fields(XmlFields& f);
  static FlagAssetConfig& Instance();

  const SimpleFlagAssetDef* FindById(std::string_view id) const;
};
