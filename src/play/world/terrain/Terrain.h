#pragma once
#include <optional>

#include "play/world/terrain/TerrainData.h"

struct Ray;

// The ground of a hole. Points are in the engine's axes, results in feet. Ground without data has height 0.
class Terrain {
 public:
  // Throws TerrainDataException if the two layers differ in their pixel size.
  static Terrain Load(const HoleDef::LayerDef& terrainLayer, TerrainData terrainData,
                      const HoleDef::LayerDef& greenLayer, std::optional<GreenTerrainData> greenTerrainData);
  static void CheckLayers(const HoleDef::LayerDef& terrainLayer, const HoleDef::LayerDef& greenLayer);

  TerrainData terrainData;
  std::optional<GreenTerrainData> greenTerrainData;
  float feetPerPixel = 1, pixelsPerFoot = 1;

  float GetElevationAux(float px, float py) const;  // at a pixel of the terrain; may be `noTerrainData`
  float GetElevation(const Vector3& point) const { return GetElevation(point.x, -point.z); }
  float GetElevation(float serverX, float serverY) const;
  Vector3 GetGroundPoint(const Vector3& point) const { return {point.x, GetElevation(point), point.z}; }
  // Interpolates between the pixels, so that the ground has no steps.
  float GetSmoothElevation(const Vector3& point) const;

  bool IsOnGreen(const Vector3& point) const { return IsGreenAt(ToPixel(point)); }
  float GetDistanceToGreen(const Vector3& point, float maxDistance) const;

  // 1 where it is flat and less on a slope, measured `delta` to each side; 0 without data.
  float GetSteepness(const Vector3& point, float strength, float delta) const;
  // Returns the vector from `center` to the lowest point of a circle with the radius `delta` x `pixelsPerFoot`.
  Vector3 GetDirection(const Vector3& center, float delta) const;

  // Whether the ray meets the ground within the distance. Otherwise `point` is where the search ended.
  bool GetIntersectionPoint(const Ray& ray, Vector3& point, float maxDistance) const;
  // x and y in pixels of the terrain, z the height in feet.
  Ray ConvertToTerrainCoordinates(const Ray& ray) const;
  Vector3 ConvertToTerrainDirection(const Vector3& direction) const;

 private:
  Vector2 ToPixel(const Vector3& point) const { return {point.x * pixelsPerFoot, -point.z * pixelsPerFoot}; }
  bool IsGreenAt(const Vector2& pixel) const;
  bool March(const Ray& ray, Vector3& end) const;
  bool Drop(const Ray& ray, Vector3& end) const;
};
