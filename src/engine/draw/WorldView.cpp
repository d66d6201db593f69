/*
 * Records what a camera sees at one moment and finds the pixels that differ from an earlier
 * record. The constructor stores the setting with all lights, then the items, then the casters of
 * shadows. AddChanges compares two such records and adds the areas of whatever came, went or
 * changed, including the ground where shadows fall. A changed setting makes it give up the details
 * and add both pictures whole.
 */
#include "engine/draw/WorldView.h"

#include "engine/draw/Differences.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/MeshShader.h"
#include "engine/draw/PixelAreas.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/GameObject.h"

const Light* FindSun(std::uint32_t layers) {
  const Light* sun = nullptr;
  for (const Light* light : WorldParts::Now().lights) {
    if (!(light->layers & layers)) continue;
    // Of equally strong suns the first in the list wins, so the choice stays the same between
    // calls.
    if (light->kind == Light::Kind::Sun && (!sun || light->strength > sun->strength)) sun = light;
  }
  return sun;
}

static Vector4 ToVector(const Color& color) { return {color.r, color.g, color.b, color.a}; }

// The lights become plain numbers within the setting, so a change to any of these values makes two
// settings differ.
static std::vector<Vector4> DescribeLights() {
  std::vector<Vector4> all{ToVector(WorldParts::Now().ambient)};
  for (const Light* light : WorldParts::Now().lights) {
    const Transform& transform = light->gameObject->transform;
    all.emplace_back(transform.Position(), light->strength);
    all.emplace_back(transform.Forward(), light->range);
    all.push_back(ToVector(light->color));
    all.push_back(ToVector(light->ambient.value_or(colors::None)));
    // A float holds whole numbers exactly only up to 2^24, so the layers are split: 0x01000001
    // would lose its last bit, but 256 and 1 don't.
    all.emplace_back(float(light->kind == Light::Kind::Sun), float(light->castsShadows), float(light->layers >> 16),
                     float(light->layers & 0xffff));
  }
  return all;
}

static std::vector<ShadowCaster> CastersNear(const Camera& camera) {
  const Vector3 eye = camera.gameObject->transform.Position();
  std::vector<ShadowCaster> casters;
  for (const MeshRenderer* renderer : WorldParts::Now().meshes) {
    if (!renderer->castsShadows || !renderer->mesh || !camera.Shows(*renderer->gameObject)) continue;
    const Bounds bounds = renderer->WorldExtent();
    // Measures to the nearest point of the box, which is 0 for an eye inside it. A box from 50 to
    // 90 units away counts as 50. Casters outside the view stay in, as their shadows may reach
    // into it.
    const float distance = glm::distance(eye, glm::clamp(eye, bounds.min, bounds.max));
    if (distance > WorldParts::Now().shadowDistance) continue;
    Mesh* const caster = renderer->caster ? renderer->caster : renderer->mesh;
    casters.push_back({caster, renderer->gameObject->transform.ToWorld(), bounds, SumOf(*caster)});
  }
  return casters;
}

WorldView::WorldView(const Camera& camera, const Vector2& targetSize) {
  const Transform& eye = camera.gameObject->transform;
  position = eye.Position();
  forward = eye.Forward();
  setting = {.pixels = {glm::round(camera.viewport.min * targetSize), glm::round(camera.viewport.max * targetSize)},
             .projection = camera.Projection(),
             .worldToCamera = camera.WorldToCamera(),
             .clear = camera.clear,
             .background = camera.background,
             .hasScenery = camera.hasScenery && camera.clear == Camera::Clear::Color,
             .lights = DescribeLights()};
  // WorldToScreen needs the setting, so that has to be filled in first.
  items = ItemsFor(camera, WorldToScreen(), setting.pixels);
  const Light* light = FindSun();
  if (light && light->castsShadows) {
    sun = light->gameObject->transform.Rotation();
    casters = CastersNear(camera);
  }
  if (!casters.empty()) return;
  std::erase_if(items,
                [](const WorldItem& item) { return MeshShader(item.material->Shader()).Source().showsOnlyShadows; });
}

// Adds the areas where the caster's shadow can fall.
void WorldView::AddShadowOf(const ShadowCaster& caster, PixelAreas& changed) const {
  constexpr float flattest = 0.1f;   // a lower sun can cast shadows anywhere
  constexpr float softEdge = 0.25f;  // feet
  const Vector3 way = sun * Vector3(0, 0, 1);
  const Vector3 least = caster.bounds.min - softEdge, most = caster.bounds.max + softEdge;
  for (const WorldItem& item : items) {
    for (const Bounds& surface : item.surfaces) {
      Rect area = setting.pixels;
      if (way.y < -flattest) {
        // The light's shortest way is from the caster's bottom to the surface's top, the longest from top to bottom.
        const Vector3 first = way * std::max((surface.max.y - least.y) / way.y, 0.0f);
        // With way = (0.6, -0.8, 0), a caster from 1 to 2 high, widened to 0.75 and 2.25, and flat
        // ground at 0, the light travels 0.94 to 2.81 units, which moves the shadow by 0.56 to
        // 1.69 along x. The lower limit of 0 keeps light from running backwards to surfaces above
        // the caster.
        const Vector3 last = way * std::max((surface.min.y - most.y) / way.y, 0.0f);
        const Bounds fallen{glm::max(least + glm::min(first, last), surface.min),
                            glm::min(most + glm::max(first, last), surface.max)};
        // The shadow passes beside this surface.
        if (fallen.min.x > fallen.max.x || fallen.min.z > fallen.max.z) continue;
        area =
            PixelsOf(WorldToScreen(),
                     {{fallen.min.x, surface.min.y, fallen.min.z}, {fallen.max.x, surface.max.y, fallen.max.z}}, area);
      }
      changed.Add(area.Common(item.area));
    }
  }
}

void WorldView::AddChanges(const WorldView& before, PixelAreas& changed) const {
  if (setting != before.setting) {
    changed.Add(setting.pixels);
    changed.Add(before.setting.pixels);
    return;
  }
  const auto isSame = [&](std::size_t i, std::size_t j) { return items[j].IsStill(before.items[i]); };
  const auto add = [&](const WorldItem& item) {
    for (const Rect& part : item.areas) changed.Add(part);
  };
  // An item that moved differs from its old self, so both its old and its new place are added.
  FindDifferences(
      before.items.size(), items.size(), isSame, [&](std::size_t i) { add(before.items[i]); },
      [&](std::size_t j) { add(items[j]); });
  FindDifferences(
      before.casters.size(), casters.size(),
      [&](std::size_t i, std::size_t j) { return before.casters[i] == casters[j]; },
      [&](std::size_t i) { before.AddShadowOf(before.casters[i], changed); },
      [&](std::size_t j) { AddShadowOf(casters[j], changed); });
}
