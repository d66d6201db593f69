#include "engine/draw/WorldPass.h"

#include <epoxy/gl.h>

#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/MeshShader.h"
#include "engine/draw/ShadowMap.h"
#include "engine/draw/SmoothBuffer.h"
#include "engine/draw/WorldItems.h"
#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

WorldParts& WorldParts::Now() {
  static ProcessWide<WorldParts> parts;
  return *parts;
}

namespace {
const Light* FindSun(std::uint32_t layers = ~0u) {
  const Light* sun = nullptr;
  for (const Light* light : WorldParts::Now().lights) {
    if (!(light->layers & layers)) continue;
    if (light->kind == Light::Kind::Sun && (!sun || light->strength > sun->strength)) sun = light;
  }
  return sun;
}

void SetPlace(Shader& shader, const Matrix4& toWorld) {
  shader.Set("toWorld", toWorld);
  shader.Set("normalToWorld", Matrix4(glm::transpose(glm::inverse(glm::mat3(toWorld)))));
  // Seen from its front a triangle runs clockwise, unless its object is mirrored.
  glFrontFace(glm::determinant(glm::mat3(toWorld)) < 0 ? GL_CCW : GL_CW);
}

// Those of one layer, as the shaders want them: its sun first.
struct Lights {
  std::array<Vector4, MeshLightCount> places{}, colors{};
  std::size_t count = 0;
  Vector4 ambient;
  const Light* sun;

  explicit Lights(int layer) : sun(FindSun(1u << (layer & 31))) {
    const WorldParts& parts = WorldParts::Now();
    const Color around = sun ? sun->ambient.value_or(parts.ambient) : parts.ambient;
    ambient = {around.r, around.g, around.b, 1};
    const auto add = [&](const Light& light) {
      if (count == MeshLightCount) return;
      const Transform& transform = light.gameObject->transform;
      places[count] =
          light.kind == Light::Kind::Sun ? Vector4(-transform.Forward(), 0) : Vector4(transform.Position(), 1);
      colors[count++] = {Vector3(light.color.r, light.color.g, light.color.b) * light.strength,
                         std::max(light.range, 0.01f)};
    };
    if (sun) add(*sun);
    for (const Light* light : parts.lights) {
      if (light != sun && light->layers >> (layer & 31) & 1) add(*light);
    }
  }
};

void ClipToShadows(bool on) {
  for (GLenum side = 0; side < 4; ++side) on ? glEnable(GL_CLIP_DISTANCE0 + side) : glDisable(GL_CLIP_DISTANCE0 + side);
}

void Apply(const ShaderSource& source) {
  ClipToShadows(source.showsOnlyShadows);
  source.testsDepth || source.writesDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
  glDepthFunc(source.testsDepth ? GL_LEQUAL : GL_ALWAYS);
  glDepthMask(source.writesDepth);
  const GLboolean color = source.writesColor;
  glColorMask(color, color, color, color);
  source.showsBothSides ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
  using enum ShaderSource::Blend;
  source.blend == None ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, source.blend == Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
}

bool ClearsAll(const Camera& camera) {
  const bool clearsColor = camera.clear == Camera::Clear::Color || camera.clear == Camera::Clear::Sky;
  return clearsColor && camera.viewport == Rect{{0, 0}, {1, 1}};
}

void Clear(const Camera& camera, const Rect& pixels) {
  if (camera.clear == Camera::Clear::Nothing) return;
  if (camera.viewport != Rect{{0, 0}, {1, 1}}) glEnable(GL_SCISSOR_TEST);  // all of a buffer clears much faster
  glScissor(int(pixels.min.x), int(pixels.min.y), int(pixels.Width()), int(pixels.Height()));
  glDepthMask(GL_TRUE);
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  const Color& color = camera.background;
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(camera.clear == Camera::Clear::DepthOnly ? GL_DEPTH_BUFFER_BIT : GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
  glDisable(GL_SCISSOR_TEST);
}

void SetCamera(Shader& shader, const Camera& camera, const Rect& pixels) {
  const Transform& eye = camera.gameObject->transform;
  const Matrix4 lens = camera.Projection();
  const float pixel = 2 / (lens[1][1] * pixels.Height());
  const bool isOrthographic = lens[3][3] != 0;
  shader.Set("cameraPosition", eye.Position());
  shader.Set("cameraForward", eye.Forward());
  shader.Set("screenOrigin", pixels.min);
  shader.Set("screenSize", pixels.Size());
  shader.Set("pixelSize", isOrthographic ? Vector2(pixel, 0) : Vector2(0, pixel));
  shader.Set("time", float(Clock::Time()));
  shader.Set("hasScenery", int(camera.hasScenery && camera.clear == Camera::Clear::Color));
}

void DrawMeshes(const Camera& camera, const Rect& pixels, const Light* sun, const ShadowMap* shadows) {
  const Matrix4 worldToScreen = camera.Projection() * camera.WorldToCamera();
  int layer = 0;
  Lights lights(layer);
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, shadows ? shadows->Name() : 0);
  const Shader* inUse = nullptr;
  for (const WorldItem& item : ItemsFor(camera, worldToScreen)) {
    Shader& shader = MeshShader(item.material->Shader());
    if (shader.Source().showsOnlyShadows && !shadows) continue;
    if (std::exchange(layer, item.layer) != item.layer) {
      lights = Lights(layer);
      inUse = nullptr;
    }
    if (std::exchange(inUse, &shader) != &shader) {
      shader.Use();
      shader.Set("worldToScreen", worldToScreen);
      SetCamera(shader, camera, pixels);
      shader.Set("lightPlaces", lights.places);
      shader.Set("lightColors", lights.colors);
      shader.Set("lightCount", int(lights.count));
      shader.Set("ambient", lights.ambient);
      shader.Set("shadowDepths", 0);
      if (shadows) {
        shader.Set("worldToShadow", shadows->ToShadow());
        shader.Set("shadowCovered", shadows->Covered());
      }
      Apply(shader.Source());
    }
    SetPlace(shader, item.toWorld);
    shader.Set("shadowStrength", shadows && lights.sun == sun && item.receivesShadows ? 1.0f : 0.0f);
    shader.SetMaterial(item.material, 1);
    item.mesh->Draw(item.part);
  }
  ClipToShadows(false);
}

// Back to what panels are drawn with.
void RestoreState() {
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  glEnable(GL_BLEND);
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
  SkinnedMesh::PoseAll();
  const Light* sun = FindSun();

  // All that look into the same target together; the screen comes last, for it may show the others.
  std::map<RenderTarget*, std::multimap<int, Camera*>, std::greater<>> targets;
  for (Camera* camera : cameras) targets[camera->target].emplace(camera->depth, camera);
  for (const auto& [own, inOrder] : targets) {
    RenderTarget& target = own ? *own : graphics.Target();
    const Vector2 size(target.Width(), target.Height());
    if (!ClearsAll(*inOrder.begin()->second)) {
      buffer.Begin(target.Width(), target.Height());
      graphics.Clear(colors::None);
    }
    for (const auto& [depth, camera] : inOrder) {
      const bool hasShadows =
          sun && sun->castsShadows && shadowMap.Draw(*camera, sun->gameObject->transform.Rotation());
      buffer.Begin(target.Width(), target.Height());
      const Rect pixels{glm::round(camera->viewport.min * size), glm::round(camera->viewport.max * size)};
      glViewport(int(pixels.min.x), int(pixels.min.y), int(pixels.Width()), int(pixels.Height()));
      Clear(*camera, pixels);
      DrawMeshes(*camera, pixels, sun, hasShadows ? &shadowMap : nullptr);
    }
    RestoreState();
    buffer.CopyInto(target);
  }
  graphics.BindTarget();
}

void DrawWorld() {
  if (Graphics::Exists() && !WorldParts::Now().cameras.empty()) DrawWorldWith(WorldParts::Now().cameras);
}
