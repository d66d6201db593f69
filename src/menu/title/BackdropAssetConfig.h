#pragma once
#include <memory>

#include "data/AssetRef.h"
#include "engine/data/DateTime.h"
#include "engine/object/ProcessWide.h"

// Pictures that take the place of the usual backdrop for a while: "BackdropAssetConfig.xml".
struct BackdropAssetConfig {
  static constexpr const char* XmlName = "backdropAssetConfig";

  struct BackDropPanel {
    float fadeTime = 0, fadeDelay = 0;  // seconds
    AssetRef asset;
    void Fields(XmlFields& f);
  };
  struct BackdropAsset {
    std::string id, begin, end;  // begin and end: times as written in the file
    BackDropPanel panel;
    std::vector<std::string> impressionTrackingUrls;
    void Fields(XmlFields& f);
  };

  std::vector<BackdropAsset> backdropAssets;
  const BackdropAsset* FindByDate(const DateTime& date) const;  // begins at or before it, ends after it
  const BackdropAsset* FindById(std::string_view id) const;
  void Fields(XmlFields& f);

  static inline ProcessWide<std::shared_ptr<const BackdropAssetConfig>> instance;  // null until loaded
};
