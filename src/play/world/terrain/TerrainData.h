#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/draw/Rect.h"
#include "play/world/HoleDef.h"

class Picture;

struct TerrainDataException : std::runtime_error {
  using runtime_error::runtime_error;
};

inline constexpr float noTerrainData = -1;  // in place of a height

// The heights of a whole hole, a byte for each pixel of the terrain.
class TerrainData {
 public:
  static constexpr std::size_t maxTerrainBytes = 33'554'432;

  static TerrainData Load(const HoleDef::LayerDef& layer, std::string_view file);  // throws TerrainDataException

  float Sample(float px, float py) const;  // feet, or `noTerrainData`
  Rect BoundingBox() const { return {{0, 0}, Vector2(width, height)}; }
  void DisposeTerrainData() { std::string().swap(codes); }  // from then on, `Sample` returns `noTerrainData`

 private:
  int width = 0, height = 0;
  float offset = 0, scale = 0;
  std::string codes;  // row by row; 0: no data
};

// The more precise heights of the green, on the same pixel grid.
class GreenTerrainData {
 public:
  static GreenTerrainData Load(const HoleDef::LayerDef& layer, const Picture& image);

  float Sample(float px, float py) const;  // feet, or `noTerrainData` beside the green

 private:
  Vector2 origin{0};
  int width = 0, height = 0;
  float offset = 0, scale = 0;
  std::vector<std::uint16_t> codes;
};
