#pragma once
#include <memory>
#include <vector>

#include "engine/draw/Texture.h"
#include "play/world/CoverageDef.h"
#include "play/world/terrain/Terrain.h"

// What is loaded for the hole that is being played, and only for that one.
struct HoleData {
  Ref<Texture> fairwayMiniMapTexture, greenMiniMapTexture;  // readable; absent where the hole has no such map
  std::shared_ptr<Terrain> terrain;
  std::vector<CoverageDef> coverageDefs;
};
