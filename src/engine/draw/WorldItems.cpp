/*
 * Builds the sorted list of meshes that one camera draws, along with the pixels each may colour.
 * ItemsFor walks the mesh renderers and particle systems, drops what falls outside the view and
 * gives the rest bounding rectangles, shadow surfaces, a checksum and shader values. The
 * rectangles come from projected boxes, so they can be larger than what is really covered. IsStill
 * compares items of two lists by the stored checksum and values, without reading the meshes again.
 */
#include "engine/draw/WorldItems.h"

#include <libdeflate.h>

#include "engine/draw/Camera.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/MeshShader.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/ShaderSource.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"
#include "engine/scene/Shapes.h"

// A box can't be seen when all its corners lie beyond one edge of the screen.
bool IsInView(const Matrix4& worldToScreen, const Bounds& bounds) {
  // Slots 0 to 2 count the corners below -w on x, y and z, slots 3 to 5 those above w. Comparing
  // with w instead of dividing by it also works for corners behind the camera. A box with four
  // corners off to the left and four off to the right counts 4 and 4, not 8, so it stays in view.
  int beyond[6] = {};
  for (int corner = 0; corner < 8; ++corner) {
    const Vector4 point =
        worldToScreen * Vector4(corner & 1 ? bounds.max.x : bounds.min.x, corner & 2 ? bounds.max.y : bounds.min.y,
                                corner & 4 ? bounds.max.z : bounds.min.z, 1);
    for (int axis = 0; axis < 3; ++axis) {
      beyond[axis] += point[axis] < -point.w;
      beyond[3 + axis] += point[axis] > point.w;
    }
  }
  return std::ranges::none_of(beyond, [](int count) { return count == 8; });
}

// `shape` sums up the whole mesh, so the part has to be compared as well. The areas are left out,
// because WorldView::AddChanges gets here only if both views have the same setting.
bool WorldItem::IsStill(const WorldItem& before) const {
  return shape == before.shape && part == before.part && toWorld == before.toWorld &&
         receivesShadows == before.receivesShadows && layer == before.layer && queue == before.queue &&
         !changesByItself && values.IsStill(before.values);
}

// A checksum, since many meshes are refilled in every frame, mostly with the same data.
std::uint32_t SumOf(const Mesh& mesh) {
  std::uint32_t sum = 0;
  const auto add = [&](const auto& all) {
    // Each call continues the sum of the one before. An empty vector may hand out a null pointer,
    // for which libdeflate returns its initial value, and the sum so far would be lost.
    if (!all.empty()) sum = libdeflate_crc32(sum, all.data(), all.size() * sizeof(all[0]));
  };
  const MeshData& data = mesh.Data();
  add(data.positions);
  add(data.coordinates);
  add(data.colors);
  for (const MeshData::Part& part : data.parts) add(part.indices);
  return sum;
}

Rect PixelsOf(const Matrix4& worldToScreen, const Bounds& bounds, const Rect& pixels) {
  constexpr float margin = 2;
  Rect area;
  for (int corner = 0; corner < 8; ++corner) {
    const Vector4 point =
        worldToScreen * Vector4(corner & 1 ? bounds.max.x : bounds.min.x, corner & 2 ? bounds.max.y : bounds.min.y,
                                corner & 4 ? bounds.max.z : bounds.min.z, 1);
    if (point.w <= 1e-3f) return pixels;  // it reaches behind the camera
    // Maps -1..1 to the camera's pixels: in a picture of 800 x 600 at the origin, a point with x =
    // 1, y = 0 and w = 2 becomes (0.5, 0), then (0.75, 0.5), which is pixel (600, 300).
    const Vector2 pixel = pixels.min + (Vector2(point) / point.w * 0.5f + 0.5f) * pixels.Size();
    area = corner == 0 ? Rect{pixel, pixel} : area.Joined({pixel, pixel});
  }
  return Rect{glm::floor(area.min - margin), glm::ceil(area.max + margin)}.Common(pixels);
}

// The pixels that a mesh may cover. Shaders that move vertices can draw beyond its bounds.
static Rect AreaOf(const ShaderSource& source, const Material& material, const Matrix4& worldToScreen,
                   const Bounds& bounds, const Rect& pixels) {
  // PixelsOf gives the whole picture for a box that reaches behind the camera, even if it lies far
  // to one side, so IsInView has to sort those out first.
  if (!source.moves) return IsInView(worldToScreen, bounds) ? PixelsOf(worldToScreen, bounds, pixels) : Rect();
  if (source.reach == INFINITY) return pixels;
  if (source.turns) {
    // Half the diagonal reaches every corner however the box is turned around its center: 2 x 4 x
    // 4 has a diagonal of 6, so the reach is 3.
    const float reach = glm::length(bounds.Size()) / 2;
    return PixelsOf(worldToScreen, {bounds.Center() - reach, bounds.Center() + reach}, pixels);
  }
  const float width = material.Float("_Width");
  const Rect area = PixelsOf(worldToScreen, {bounds.min - width, bounds.max + width}, pixels);
  // `reach` counts pixels of a picture up to 750 high and grows with taller ones: 3 becomes 6 at a
  // height of 1500.
  return area.Grown(std::ceil(source.reach * std::max(pixels.Height() / 750, 1.0f))).Common(pixels);
}

// A ribbon can cross the whole screen but cover little of it, so its area is split into several parts.
static std::vector<Rect> StretchesOf(const WorldItem& item, const ShaderSource& source, const Matrix4& worldToScreen,
                                     const Rect& pixels) {
  constexpr std::size_t mostStretches = 4, mostCorners = 3000;
  const std::vector<Vector3>& places = item.mesh->Data().positions;
  const std::vector<std::uint32_t>& corners = item.mesh->Data().parts[item.part].indices;
  const bool isRibbon = source.moves && !source.turns && source.reach != INFINITY && corners.size() <= mostCorners;
  if (!isRibbon || std::ranges::any_of(corners, [&](std::uint32_t corner) { return corner >= places.size(); })) {
    return {item.area};
  }
  std::vector<Rect> areas;
  // The + 1 keeps the length above a quarter of the corners, so there are at most four stretches
  // and the loop always advances. 600 corners give (25 + 1) * 6 = 156, so three stretches of 156
  // and one of 132.
  const std::size_t length = (corners.size() / mostStretches / 6 + 1) * 6;  // keeps triangles and lines whole
  for (std::size_t begin = 0; begin < corners.size(); begin += length) {
    Bounds stretch{Vector3(INFINITY), Vector3(-INFINITY)};
    for (std::size_t i = begin; i < std::min(begin + length, corners.size()); ++i) {
      const Vector3 place = item.toWorld * Vector4(places[corners[i]], 1);
      stretch = {glm::min(stretch.min, place), glm::max(stretch.max, place)};
    }
    areas.push_back(AreaOf(source, *item.material, worldToScreen, stretch, pixels));
  }
  return areas;
}

// Splits the ground into strips, because a few triangles have much flatter bounds than the whole.
static std::vector<Bounds> StripsOf(const WorldItem& item) {
  constexpr std::size_t length = 3 * 32;  // corners
  const std::vector<Vector3>& places = item.mesh->Data().positions;
  const std::vector<std::uint32_t>& corners = item.mesh->Data().parts[item.part].indices;
  std::vector<Bounds> strips;
  for (std::size_t i = 0; i < corners.size(); ++i) {
    // If the corner that should start a strip is skipped, the following ones widen the strip
    // before it.
    if (corners[i] >= places.size()) continue;
    const Vector3 place = item.toWorld * Vector4(places[corners[i]], 1);
    if (i % length == 0 || strips.empty()) strips.push_back({place, place});
    strips.back() = {glm::min(strips.back().min, place), glm::max(strips.back().max, place)};
  }
  return strips;
}

// A sphere around the camera, drawn before everything else.
static WorldItem SkyOf(const Camera& camera, const Rect& pixels) {
  static ProcessWide<Ref<Mesh>> ball;
  if (!*ball) *ball = New<Mesh>(Shapes::Sphere());
  Matrix4 toWorld(camera.farPlane);
  // Replaces the whole last column, which also held the scale, so that w is 1 again.
  toWorld[3] = Vector4(camera.gameObject->transform.Position(), 1);
  return {.mesh = *ball,
          .material = WorldParts::Now().sky,
          .toWorld = toWorld,
          .queue = std::numeric_limits<int>::min(),
          .values = MeshShader(WorldParts::Now().sky->Shader()).ValuesOf(WorldParts::Now().sky),
          .area = pixels,
          .areas = {pixels},
          .hasEdges = false};
}

std::vector<WorldItem> ItemsFor(const Camera& camera, const Matrix4& worldToScreen, const Rect& pixels) {
  std::vector<WorldItem> items;
  if (camera.clear == Camera::Clear::Sky && WorldParts::Now().sky) items.push_back(SkyOf(camera, pixels));
  const Matrix4 toCamera = camera.WorldToCamera();
  const auto add = [&](WorldItem item, const Bounds& bounds) {
    if (!item.material) return;
    const ShaderSource* source = ShaderSource::Find(item.material->Shader());
    if (!source) source = &ShaderSource::Plain();
    item.area = AreaOf(*source, *item.material, worldToScreen, bounds, pixels);
    if (item.area.IsEmpty()) return;
    item.areas = StretchesOf(item, *source, worldToScreen, pixels);
    if (item.receivesShadows) item.surfaces = source->showsOnlyShadows ? StripsOf(item) : std::vector{bounds};
    item.hasEdges = !source->isSoft;
    item.changesByItself = source->usesTime;
    item.shape = SumOf(*item.mesh);
    item.values = MeshShader(item.material->Shader()).ValuesOf(item.material);
    item.queue = item.material->Queue();
    item.distance = -(toCamera * Vector4(bounds.Center(), 1)).z;
    // The sort isn't stable, so this number decides between items with the same queue and
    // distance.
    item.order = items.size();
    items.push_back(item);
  };
  for (const MeshRenderer* renderer : WorldParts::Now().meshes) {
    if (!renderer->mesh || !camera.Shows(*renderer->gameObject)) continue;
    const Bounds bounds = renderer->WorldExtent();
    const std::size_t parts = renderer->mesh->Data().parts.size();
    if (parts == 0) continue;
    // Materials beyond the number of parts start again at the first part: with two parts, the
    // third material draws part 0 once more. Parts beyond the number of materials aren't drawn.
    for (std::size_t i = 0; i < renderer->materials.size(); ++i) {
      add({.mesh = renderer->mesh,
           .material = renderer->materials[i],
           .part = i % parts,
           .toWorld = renderer->gameObject->transform.ToWorld(),
           .receivesShadows = renderer->receivesShadows,
           .layer = renderer->gameObject->layer},
          bounds);
    }
  }
  for (ParticleSystem* system : WorldParts::Now().particles) {
    if (system->onPanel || system->Particles().empty() || !camera.Shows(*system->gameObject)) continue;
    const Transform& eye = camera.gameObject->transform;
    Mesh& mesh = system->Facing(eye.Right(), eye.Up());
    // `toWorld` stays the identity, so the mesh's own extent serves as its bounds in the world.
    add({.mesh = &mesh, .material = system->WorldMaterial()}, mesh.Extent());
  }
  // Solid items are drawn front to back, which skips hidden pixels, and transparent ones back to front.
  std::ranges::sort(items, {}, [](const WorldItem& item) {
    // In queue 3000, distances 5 and 20 become -5 and -20, so the farther item comes first. Queue
    // 2500 itself still counts as solid.
    return std::tuple(item.queue, item.queue > 2500 ? -item.distance : item.distance, item.order);
  });
  return items;
}
