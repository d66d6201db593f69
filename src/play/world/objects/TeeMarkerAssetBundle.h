#pragma once
#include <memory>
#include <optional>

#include "data/BundleLoader.h"
#include "engine/draw/Rect.h"

class XmlFields;

// A marker's picture, and its area relative to the marker's point, in pixels of a view that is 1012 wide, y down.
struct TeeMarkerAsset {
  Ref<Texture> texture;
  Rect rect;
};

// The pictures of a course's tee markers, with their index.
class TeeMarkerAssetBundle {
 public:
  struct TeeMarkerAssetDef {
    std::string id;
    float x = 0, y = 0, width = 0, height = 0;
    void Fields(XmlFields& f);
  };
  struct TeeMarkerAssetConfig {
    static constexpr const char* XmlName = "teeMarkers";
    std::vector<TeeMarkerAssetDef> teeMarkers;
    void Fields(XmlFields& f);
  };

  // Returns null if the index is missing or unreadable.
  static std::unique_ptr<TeeMarkerAssetBundle> Create(const std::string& id, Bundle bundle);
  TeeMarkerAssetBundle(std::string id, Bundle bundle, TeeMarkerAssetConfig config);

  const std::string id;
  std::optional<TeeMarkerAsset> Load(const std::string& pictureId);

 private:
  BundleLoader pictures;
  const TeeMarkerAssetConfig config;
};
