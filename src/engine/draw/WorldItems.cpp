#include "engine/draw/WorldItems.h"

#include "engine/draw/Camera.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/ShaderSource.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"
#include "engine/scene/Shapes.h"

// A box can't be seen when all its corners lie beyond one edge of the screen.
bool IsInView(const Matrix4& worldToScreen, const Bounds& bounds) {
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

// Where a shader moves the corners, the mesh doesn't say how far it reaches.
static bool IsMovedByShader(const MeshRenderer& renderer) {
  return std::ranges::any_of(renderer.materials, [](const Material* material) {
    const ShaderSource* source = material ? ShaderSource::Find(material->Shader()) : nullptr;
    return source && source->moves;
  });
}

// A ball around the camera, before everything else.
static WorldItem SkyOf(const Camera& camera) {
  static ProcessWide<Ref<Mesh>> ball;
  if (!*ball) *ball = New<Mesh>(Shapes::Sphere());
  Matrix4 toWorld(camera.farPlane);
  toWorld[3] = Vector4(camera.gameObject->transform.Position(), 1);
  return {
      .mesh = *ball, .material = WorldParts::Now().sky, .toWorld = toWorld, .queue = std::numeric_limits<int>::min()};
}

std::vector<WorldItem> ItemsFor(const Camera& camera, const Matrix4& worldToScreen) {
  std::vector<WorldItem> items;
  if (camera.clear == Camera::Clear::Sky && WorldParts::Now().sky) items.push_back(SkyOf(camera));
  const Matrix4 toCamera = camera.WorldToCamera();
  const auto add = [&](WorldItem item, const Vector3& center) {
    if (!item.material) return;
    item.queue = item.material->Queue();
    item.distance = -(toCamera * Vector4(center, 1)).z;
    item.order = items.size();
    items.push_back(item);
  };
  for (const MeshRenderer* renderer : WorldParts::Now().meshes) {
    if (!renderer->mesh || !camera.Shows(*renderer->gameObject)) continue;
    const Bounds bounds = renderer->WorldExtent();
    const std::size_t parts = renderer->mesh->Data().parts.size();
    if (parts == 0 || !(IsInView(worldToScreen, bounds) || IsMovedByShader(*renderer))) continue;
    for (std::size_t i = 0; i < renderer->materials.size(); ++i) {
      add({renderer->mesh, renderer->materials[i], i % parts, renderer->gameObject->transform.ToWorld(),
           renderer->receivesShadows, renderer->gameObject->layer},
          bounds.Center());
    }
  }
  for (ParticleSystem* system : WorldParts::Now().particles) {
    if (system->onPanel || system->Particles().empty() || !camera.Shows(*system->gameObject)) continue;
    const Transform& eye = camera.gameObject->transform;
    Mesh& mesh = system->Facing(eye.Right(), eye.Up());
    if (IsInView(worldToScreen, mesh.Extent())) add({&mesh, system->WorldMaterial()}, mesh.Extent().Center());
  }
  // Solid things from the nearest on, for what they hide; see-through ones over what lies behind them.
  std::ranges::sort(items, {}, [](const WorldItem& item) {
    return std::tuple(item.queue, item.queue > 2500 ? -item.distance : item.distance, item.order);
  });
  return items;
}
