#pragma once
#include <memory>
#include <vector>

#include "engine/draw/Texture.h"
#include "play/world/CoverageDef.h"
#include "play/world/terrain/Terrain.h"

// Data that is loaded only for the hole being played.
struct HoleData {
  Ref<Texture> fairwayMiniMapTexture, greenMiniMapTexture;  // readable; null if the hole has no such map
  std::shared_ptr<Terrain> terrain;
  std::vector<CoverageDef> coverageDefs;
};
