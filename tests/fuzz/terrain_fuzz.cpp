#include <cstdlib>
#include <cstring>

#include "engine/data/Zlib.h"
#include "engine/draw/Camera.h"
#include "play/world/terrain/Terrain.h"

// A terrain file is either rejected, or gives heights inside its range for any point and any ray.
static void AskTerrain(const std::string& file, const Ray& ray) try {
  const HoleDef::LayerDef layer{.feetPerPixel = 0.5f, .heightInFeet = 100};
  const Terrain terrain = Terrain::Load(layer, TerrainData::Load(layer, file), layer, {});
  const Vector2 last = terrain.terrainData.BoundingBox().max - 0.5f;
  for (const float height : {terrain.GetElevation(ray.origin), terrain.GetElevation(last.x / 2, last.y / 2)}) {
    if (!(height >= 0 && height <= 100.01f)) std::abort();
  }
  Vector3 point;
  terrain.GetIntersectionPoint(ray, point, 1000);
} catch (const TerrainDataException&) {
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const std::string bytes(data, size);
  Ray ray;
  if (size >= sizeof ray) std::memcpy(&ray, data + size - sizeof ray, sizeof ray);
  AskTerrain(bytes, ray);
  // Random input rarely has a valid checksum, so it is also tried as the content of a small valid file.
  if (size >= 4) AskTerrain(std::string{data[0], 0, data[2], 0} + Deflate(bytes.substr(4)), ray);
  return 0;
}
