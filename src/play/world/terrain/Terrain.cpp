/*
 * Answers questions about a hole's ground: height, slope, distance to the green and where a ray
 * hits. Positions in feet are converted to pixels, and `GetElevationAux` then reads the green's
 * data first and the terrain's where the green has none. A negative sample means no data. Rays are
 * followed in a space with pixels across and feet upwards, and the hit is converted back.
 */
#include "play/world/terrain/Terrain.h"

#include <limits>
#include <numbers>

#include "engine/draw/Camera.h"

static Vector2 OnCircle(int step, int steps) {
  const float turn = 2 * std::numbers::pi_v<float> * float(step) / float(steps);
  return {std::cos(turn), std::sin(turn)};
}

void Terrain::CheckLayers(const HoleDef::LayerDef& terrainLayer, const HoleDef::LayerDef& greenLayer) {
  const float one = terrainLayer.feetPerPixel, other = greenLayer.feetPerPixel;
  // Also rejects zero, infinity and NaN, so that `Load` can divide by the value.
  if (!std::isnormal(one) || one < 0) throw TerrainDataException("feetPerPixel is no size");
  // The tolerance is relative: at 0.5 feet per pixel, the two may differ by less than 0.0000005.
  // They have to match because one pixel position is used to read both sets of data.
  const bool areEqual = std::abs(one - other) < 0.000001f * std::max(one, std::abs(other));
  if (!areEqual) throw TerrainDataException("feetPerPixel are not equal");
}

Terrain Terrain::Load(const HoleDef::LayerDef& terrainLayer, TerrainData terrainData,
                      const HoleDef::LayerDef& greenLayer, std::optional<GreenTerrainData> greenTerrainData) {
  CheckLayers(terrainLayer, greenLayer);
  return {std::move(terrainData), std::move(greenTerrainData), terrainLayer.feetPerPixel,
          1 / terrainLayer.feetPerPixel};
}

float Terrain::GetElevationAux(float px, float py) const {
  const float onGreen = greenTerrainData ? greenTerrainData->Sample(px, py) : noTerrainData;
  return onGreen >= 0 ? onGreen : terrainData.Sample(px, py);
}

// Missing data counts as height 0 here.
float Terrain::GetElevation(float serverX, float serverY) const {
  return std::max(GetElevationAux(serverX * pixelsPerFoot, serverY * pixelsPerFoot), 0.0f);
}

float Terrain::GetSmoothElevation(const Vector3& point) const {
  // Samples stand for pixel centres, hence the half. Pixel (10.75, 20.5) becomes (10.25, 20),
  // which mixes three quarters of sample (10, 20) with a quarter of (11, 20).
  const Vector2 pixel = ToPixel(point) - 0.5f, first = glm::floor(pixel), share = pixel - first;
  const auto at = [&](float x, float y) { return std::max(GetElevationAux(first.x + x, first.y + y), 0.0f); };
  return std::lerp(std::lerp(at(0, 0), at(1, 0), share.x), std::lerp(at(0, 1), at(1, 1), share.x), share.y);
}

bool Terrain::IsGreenAt(const Vector2& pixel) const {
  return greenTerrainData && greenTerrainData->Sample(pixel.x, pixel.y) >= 0;
}

// Tests 16 points on each of a series of growing circles, a pixel apart, so the result is
// approximate: at radius 50 the points are about 20 pixels apart. `maxDistance` is also the answer
// if no green is found.
float Terrain::GetDistanceToGreen(const Vector3& point, float maxDistance) const {
  constexpr int directions = 16;
  if (!greenTerrainData) return maxDistance;
  const Vector2 center = ToPixel(point);
  if (IsGreenAt(center)) return 0;
  // The file format limits a terrain's width and height to less than 65536 pixels.
  const float reach = std::min(maxDistance * pixelsPerFoot, 65536.0f);
  for (float radius = 1; radius < reach; ++radius) {
    for (int direction = 0; direction < directions; ++direction) {
      if (IsGreenAt(center + OnCircle(direction, directions) * radius)) return radius * feetPerPixel;
    }
  }
  return maxDistance;
}

// Returns 1 for level ground and less the steeper it is, or 0 if the four heights add up to 0. The
// differences aren't divided by `delta`, so `strength` has to suit it. With strength 1, a
// difference of 1 along x alone gives about 0.71.
float Terrain::GetSteepness(const Vector3& point, float strength, float delta) const {
  const Vector3 alongX(delta, 0, 0), alongZ(0, 0, delta);
  const float left = GetElevation(point - alongX), right = GetElevation(point + alongX);
  const float back = GetElevation(point - alongZ), front = GetElevation(point + alongZ);
  if (left + right + back + front == 0) return 0;
  return 1 / glm::length(Vector3((left - right) * strength, 1, (back - front) * strength));
}

// The result isn't normalised, and its y is measured from `center.y`. If all points are equally
// low, the first wins, which lies along +x.
Vector3 Terrain::GetDirection(const Vector3& center, float delta) const {
  constexpr int directions = 32;
  Vector3 lowest(0);
  for (int direction = 0; direction < directions; ++direction) {
    const Vector2 way = OnCircle(direction, directions) * (delta * pixelsPerFoot);
    const Vector3 ground = GetGroundPoint(center + Vector3(way.x, 0, way.y));
    if (direction == 0 || ground.y < lowest.y) lowest = ground;
  }
  return lowest - center;
}

Vector3 Terrain::ConvertToTerrainDirection(const Vector3& direction) const {
  const Vector3 converted(ToPixel(direction), direction.y);
  const float length = glm::length(converted);
  return length > 0.00001f ? converted / length : Vector3(0);
}

Ray Terrain::ConvertToTerrainCoordinates(const Ray& ray) const {
  return {{ToPixel(ray.origin), ray.origin.y}, ConvertToTerrainDirection(ray.direction)};
}

// `point` is written even if the result is false, be it for a miss or for a hit that is too far
// away. The distance is measured in the world, as the converted space mixes units.
bool Terrain::GetIntersectionPoint(const Ray& ray, Vector3& point, float maxDistance) const {
  const Ray converted = ConvertToTerrainCoordinates(ray);
  const bool isVertical = glm::length(Vector2(converted.direction)) < 0.00001f;
  Vector3 end(Vector2(converted.origin), 0);
  const bool isHit = isVertical ? Drop(converted, end) : March(converted, end);
  point = {end.x * feetPerPixel, end.z, -end.y * feetPerPixel};
  return isHit && glm::distance(point, ray.origin) < maxDistance;
}

bool Terrain::Drop(const Ray& ray, Vector3& end) const {
  const float ground = GetElevationAux(ray.origin.x, ray.origin.y);
  // A ray that starts at or below the ground hits it whatever its direction.
  if (ground < 0 || (ray.direction.z >= 0 && ray.origin.z > ground)) return false;
  end.z = ground;
  return true;
}

// After how many steps a coordinate has left the range from 0 to `size` for good.
static float StepsToLeave(float from, float step, float size) {
  // A coordinate that doesn't move stays inside for ever or was never inside; -1 keeps `March`
  // from taking a step.
  if (step == 0) return from >= 0 && from <= size ? std::numeric_limits<float>::infinity() : -1;
  // The larger value is the exit. From 10 with step 0.5 and size 100, these are -20 and 180, so it
  // leaves after 180 steps.
  return std::max(-from / step, (size - from) / step);
}

// Follows the ray a pixel at a time, until it is below the ground or has left the data.
bool Terrain::March(const Ray& ray, Vector3& end) const {
  constexpr float mostSteps = 1 << 20;  // limit for a ray from so far away that a step no longer changes its position
  // The faster of the two axes moves one pixel per step. The divisor isn't 0, because vertical
  // rays go to `Drop`.
  const Vector3 step = ray.direction / std::max(std::abs(ray.direction.x), std::abs(ray.direction.y));
  const Vector2 size = terrainData.BoundingBox().Size();
  const float steps =
      std::min({StepsToLeave(ray.origin.x, step.x, size.x), StepsToLeave(ray.origin.y, step.y, size.y), mostSteps});

  float lastGround = noTerrainData;
  for (float taken = 0; taken <= steps; ++taken) {
    end = ray.origin + step * taken;
    const float ground = GetElevationAux(end.x, end.y);
    if (ground >= 0 && end.z <= ground) {
      // The ray was already below the ground where the data began, so there is no earlier step to
      // interpolate from.
      if (lastGround < 0) {
        end.z = ground;
      } else {
        // Goes back to where ray and ground cross. If the ray fell from 11 to 9 while the ground
        // rose from 10 to 10.5, the factor is 1.5 / -2.5 = -0.6 and the height is 10.2. The
        // divisor is negative, as the ray was above the ground a step ago.
        end += step * ((ground - end.z) / (step.z - (ground - lastGround)));
      }
      return true;
    }
    // Once the ray has left the data, the search ends and the caller gets the last ground point
    // below the ray.
    if (ground < 0 && lastGround >= 0) {
      end = {Vector2(end - step), lastGround};
      return false;
    }
    lastGround = ground;
  }
  return false;
}
