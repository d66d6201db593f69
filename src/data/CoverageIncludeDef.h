/*
 * Holds what a hole's definition says about its ambient sounds and its minimap. The outer struct
 * owns everything by value, so a copy is independent of the original, and pointers to parts of it
 * last only as long as it does.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class XmlFields;

// Sounds and minimap layout of a hole
struct CoverageIncludeDef {
  // The element is called differently from the struct, so the name is given here.
  static constexpr const char* XmlName = "hole";

  struct AmbientSound {
    std::string id, assetId, surfaceId;
    std::int32_t minDistance = 0, maxDistance = 0;
    void Fields(XmlFields& f);
  };
  struct AmbientBackgroundSound {
    std::string id, assetId;
    void Fields(XmlFields& f);
  };
  struct AmbientSounds {
    std::vector<AmbientSound> ambients;
    AmbientBackgroundSound background;
    void Fields(XmlFields& f);
  };

  struct MiniMapAsset {
    std::string id, linkage;
    float feetPerPixel = 0, tabletFeetPerPixel = 0;
    float mapRot = 0, objRot = 0;
    float objXPos = 0, objYPos = 0, offsetX = 0, offsetY = 0, pivotX = 0, pivotY = 0;
    // tabletPosXLeft is the only number in these structs that doesn't start at 0.
    float tabletPosX = 0, tabletPosXLeft = 512, tabletPosY = 0;
    void Fields(XmlFields& f);
  };
  struct MiniMap {
    std::string id, url;
    std::int32_t mapLeftXPos = 0, mapRightXPos = 0;
    std::vector<MiniMapAsset> mapAsset;
    void Fields(XmlFields& f);
    const MiniMapAsset* GetMiniMapAsset(std::string_view assetId) const;
  };

  AmbientSounds sounds;
  MiniMap miniMap;
  void Fields(XmlFields& f);
};
