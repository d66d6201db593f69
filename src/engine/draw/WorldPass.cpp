#include "engine/draw/WorldPass.h"

#include <epoxy/gl.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/MeshShader.h"
#include "engine/draw/ShadowMap.h"
#include "engine/draw/SmoothBuffer.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

WorldParts& WorldParts::Now() {
  static ProcessWide<WorldParts> parts;
  return *parts;
}

namespace {
struct Item {
  const MeshRenderer* renderer;
  Material* material;
  std::size_t part;
  int queue;
  float distance;
  std::size_t order;
};

// Whether a box can be seen at all: it can't when all its corners lie beyond one edge of the screen.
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

std::vector<Item> Collect(const Camera& camera, const Matrix4& worldToScreen) {
  std::vector<Item> items;
  const Matrix4 toCamera = camera.WorldToCamera();
  for (const MeshRenderer* renderer : WorldParts::Now().meshes) {
    if (!renderer->mesh || !(camera.layers >> (renderer->gameObject->layer & 31) & 1)) continue;
    const Bounds bounds = renderer->WorldExtent();
    if (!IsInView(worldToScreen, bounds)) continue;
    const float distance = -(toCamera * Vector4(bounds.Center(), 1)).z;
    const std::size_t parts = renderer->mesh->Data().parts.size();
    for (std::size_t i = 0; parts > 0 && i < renderer->materials.size(); ++i) {
      Material* material = renderer->materials[i];
      if (material)
        items.push_back({renderer, material, std::min(i, parts - 1), material->Queue(), distance, items.size()});
    }
  }
  // Solid things from the nearest on, for what they hide; see-through ones over what lies behind them.
  std::ranges::sort(items, {}, [](const Item& item) {
    return std::tuple(item.queue, item.queue > 2500 ? -item.distance : item.distance, item.order);
  });
  return items;
}

const Light* FindSun() {
  const Light* sun = nullptr;
  for (const Light* light : WorldParts::Now().lights) {
    if (light->kind == Light::Kind::Sun && (!sun || light->strength > sun->strength)) sun = light;
  }
  return sun;
}

void SetPlace(Shader& shader, const MeshRenderer& renderer) {
  const Matrix4& toWorld = renderer.gameObject->transform.ToWorld();
  shader.Set("toWorld", toWorld);
  shader.Set("normalToWorld", Matrix4(glm::transpose(glm::inverse(glm::mat3(toWorld)))));
  // Seen from its front a triangle runs clockwise, unless its object is mirrored.
  glFrontFace(glm::determinant(glm::mat3(toWorld)) < 0 ? GL_CCW : GL_CW);
}

void DrawShadows(const Camera& camera, const Light& sun, ShadowMap& map) {
  const float reach = std::min(WorldParts::Now().shadowDistance, camera.farPlane) / 2;
  const Transform& eye = camera.gameObject->transform;
  map.Begin(eye.Position() + eye.Forward() * reach, reach * 1.3f, sun.gameObject->transform.Rotation());
  glEnable(GL_DEPTH_TEST);
  glEnable(GL_POLYGON_OFFSET_FILL);
  glPolygonOffset(2, 4);
  glDisable(GL_CULL_FACE);
  Shader& shader = ShadowShader();
  shader.Use();
  shader.Set("worldToScreen", map.ToShadow());
  for (const MeshRenderer* renderer : WorldParts::Now().meshes) {
    if (!renderer->castsShadows || !renderer->mesh || !IsInView(map.ToShadow(), renderer->WorldExtent())) continue;
    SetPlace(shader, *renderer);
    for (std::size_t i = 0; i < renderer->mesh->Data().parts.size(); ++i) renderer->mesh->Draw(i);
  }
  glDisable(GL_POLYGON_OFFSET_FILL);
}

void SetLights(Shader& shader, const Light* sun) {
  const WorldParts& parts = WorldParts::Now();
  std::vector<const Light*> lights;
  if (sun) lights.push_back(sun);  // shadows are the first one's
  std::ranges::copy_if(parts.lights, std::back_inserter(lights), [&](const Light* light) { return light != sun; });
  lights.resize(MeshLightCount);
  for (int i = 0; i < MeshLightCount; ++i) {
    const Light* light = lights[std::size_t(i)];
    Vector4 place(0), color(0);
    if (light) {
      const Transform& transform = light->gameObject->transform;
      place = light->kind == Light::Kind::Sun ? Vector4(-transform.Forward(), 0) : Vector4(transform.Position(), 1);
      color = Vector4(Vector3(light->color.r, light->color.g, light->color.b) * light->strength,
                      std::max(light->range, 0.01f));
    }
    const std::string number = "[" + std::to_string(i) + "]";
    shader.Set(("lightPlaces" + number).c_str(), place);
    shader.Set(("lightColors" + number).c_str(), color);
  }
  shader.Set("ambient", Vector4(parts.ambient.r, parts.ambient.g, parts.ambient.b, 1));
}

void Apply(const ShaderSource& source) {
  source.testsDepth || source.writesDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
  glDepthFunc(source.testsDepth ? GL_LEQUAL : GL_ALWAYS);
  glDepthMask(source.writesDepth);
  const GLboolean color = source.writesColor;
  glColorMask(color, color, color, color);
  source.showsBothSides ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
  using enum ShaderSource::Blend;
  glBlendFunc(GL_ONE, source.blend == None ? GL_ZERO : source.blend == Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
}

void Clear(const Camera& camera, const Rect& pixels) {
  if (camera.clear == Camera::Clear::Nothing) return;
  glEnable(GL_SCISSOR_TEST);
  glScissor(int(pixels.min.x), int(pixels.min.y), int(pixels.Width()), int(pixels.Height()));
  glDepthMask(GL_TRUE);
  const Color& color = camera.background;
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(camera.clear == Camera::Clear::Color ? GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT : GL_DEPTH_BUFFER_BIT);
  glDisable(GL_SCISSOR_TEST);
}

void DrawMeshes(const Camera& camera, const Light* sun, const ShadowMap* shadows) {
  const Matrix4 worldToScreen = camera.Projection() * camera.WorldToCamera();
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, shadows ? shadows->Name() : 0);
  for (const Item& item : Collect(camera, worldToScreen)) {
    Shader& shader = MeshShader(item.material->Shader());
    shader.Use();
    shader.Set("worldToScreen", worldToScreen);
    SetPlace(shader, *item.renderer);
    SetLights(shader, sun);
    shader.Set("shadowStrength", shadows && item.renderer->receivesShadows ? 1.0f : 0.0f);
    shader.Set("shadowDepths", 0);
    if (shadows) shader.Set("worldToShadow", shadows->ToShadow());
    shader.SetMaterial(item.material, 1);
    Apply(shader.Source());
    item.renderer->mesh->Draw(item.part);
  }
}

// Back to what panels are drawn with.
void RestoreState() {
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  glDepthFunc(GL_LEQUAL);
  glDepthMask(GL_TRUE);
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}
}  // namespace

void DrawWorldWith(const std::vector<Camera*>& cameras) {
  static SmoothBuffer buffer;
  static ShadowMap shadowMap;
  Graphics& graphics = Graphics::Now();
  graphics.BeginDrawing();
  const Light* sun = FindSun();
  const ShadowMap* shadows = sun && sun->castsShadows ? &shadowMap : nullptr;

  // All that look into the same target together; the screen comes last, for it may show the others.
  std::map<RenderTarget*, std::multimap<int, Camera*>, std::greater<>> targets;
  for (Camera* camera : cameras) targets[camera->target].emplace(camera->depth, camera);
  for (const auto& [own, inOrder] : targets) {
    RenderTarget& target = own ? *own : graphics.Target();
    const Vector2 size(target.Width(), target.Height());
    buffer.Begin(target.Width(), target.Height());
    graphics.Clear(colors::None);
    for (const auto& [depth, camera] : inOrder) {
      if (shadows) DrawShadows(*camera, *sun, shadowMap);
      buffer.Begin(target.Width(), target.Height());
      const Rect pixels{glm::round(camera->viewport.min * size), glm::round(camera->viewport.max * size)};
      glViewport(int(pixels.min.x), int(pixels.min.y), int(pixels.Width()), int(pixels.Height()));
      Clear(*camera, pixels);
      DrawMeshes(*camera, sun, shadows);
    }
    RestoreState();
    buffer.CopyInto(target);
  }
  graphics.SetTarget(&graphics.Target());
}

void DrawWorld() {
  if (Graphics::Exists() && !WorldParts::Now().cameras.empty()) DrawWorldWith(WorldParts::Now().cameras);
}
