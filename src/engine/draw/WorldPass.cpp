/*
 * Draws the cameras' views with OpenGL, first those with their own targets and then those of the
 * screen. DrawTargets groups the cameras and turns them into views, DrawViews divides the area
 * into multisampled parts and the rest, and DrawMeshes draws the items of one view in their given
 * order. WorldPicture keeps the screen's views so that single areas can be drawn from them, while
 * DrawWorldWith draws the whole screen at once. The helpers change global OpenGL state as each
 * shader needs it, so DrawViews ends with RestoreState.
 */
#include "engine/draw/WorldPass.h"

#include <epoxy/gl.h>

#include "engine/animation/SkinnedMesh.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Light.h"
#include "engine/draw/Limits.h"
#include "engine/draw/MeshShader.h"
#include "engine/draw/PixelAreas.h"
#include "engine/draw/ShadowMap.h"
#include "engine/draw/SmoothBuffer.h"
#include "engine/draw/WorldPicture.h"
#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

WorldParts& WorldParts::Now() {
  static ProcessWide<WorldParts> parts;
  return *parts;
}

namespace {
void SetPlace(Shader& shader, const Matrix4& toWorld) {
  shader.Set("toWorld", toWorld);
  // The inverse transpose keeps normals upright on unevenly scaled surfaces: with a scale of (2,
  // 1, 1), the normal (1, 1, 0) becomes (0.5, 1, 0).
  shader.Set("normalToWorld", Matrix4(glm::transpose(glm::inverse(glm::mat3(toWorld)))));
  // Seen from its front a triangle runs clockwise, unless its object is mirrored.
  glFrontFace(glm::determinant(glm::mat3(toWorld)) < 0 ? GL_CCW : GL_CW);
}

// The lights of one layer, in the form that the shaders need.
struct Lights {
  const Light* sun;
  Vector4 toSun{0}, sunColor{0}, ambient;
  std::array<Vector4, MeshLampCount> lampPlaces{}, lampColors{};
  std::size_t lampCount = 0;

  // `sun` is null if no sun shines on the layer, and its direction and color then stay zero. The
  // mask keeps the shift below 32.
  explicit Lights(int layer) : sun(FindSun(1u << (layer & 31))) {
    const WorldParts& parts = WorldParts::Now();
    const Color around = sun ? sun->ambient.value_or(parts.ambient) : parts.ambient;
    ambient = {around.r, around.g, around.b, 1};
    if (sun) {
      toSun = PlaceOf(*sun);
      sunColor = ColorOf(*sun);
    }
    for (const Light* light : parts.lights) {
      // A weaker sun of the same layer takes a lamp's slot. Once the slots are full, later lights
      // are left out, whatever their strength.
      if (light == sun || !(light->layers >> (layer & 31) & 1) || lampCount == MeshLampCount) continue;
      lampPlaces[lampCount] = PlaceOf(*light);
      lampColors[lampCount++] = ColorOf(*light);
    }
  }
  void Set(Shader& shader) const {
    shader.Set("ambient", ambient);
    shader.Set("toSun", toSun);
    shader.Set("sunColor", sunColor);
    // DrawMeshes picks the shader by the same test of `lampCount`, so the two have to agree.
    if (lampCount == 0) return;
    shader.Set("lampPlaces", lampPlaces);
    shader.Set("lampColors", lampColors);
    shader.Set("lampCount", int(lampCount));
  }

 private:
  static Vector4 PlaceOf(const Light& light) {
    const Transform& transform = light.gameObject->transform;
    // A w of 0 marks a direction, here the one towards the sun, and 1 marks a position.
    return light.kind == Light::Kind::Sun ? Vector4(-transform.Forward(), 0) : Vector4(transform.Position(), 1);
  }
  static Vector4 ColorOf(const Light& light) {
    return {Vector3(light.color.r, light.color.g, light.color.b) * light.strength, std::max(light.range, 0.01f)};
  }
};

// OpenGL leaves clipping undefined if a distance is enabled that the shader doesn't write, so
// these are on only for shaders that show nothing but shadows.
void ClipToShadows(bool on) {
  for (GLenum side = 0; side < 4; ++side) {
    if (on) {
      glEnable(GL_CLIP_DISTANCE0 + side);
    } else {
      glDisable(GL_CLIP_DISTANCE0 + side);
    }
  }
}

void Apply(const ShaderSource& source) {
  ClipToShadows(source.showsOnlyShadows);
  // OpenGL writes no depth while the depth test is off. A shader that only writes depth therefore
  // keeps it on and lets every pixel pass with GL_ALWAYS.
  if (source.testsDepth || source.writesDepth) {
    glEnable(GL_DEPTH_TEST);
  } else {
    glDisable(GL_DEPTH_TEST);
  }
  glDepthFunc(source.testsDepth ? GL_LEQUAL : GL_ALWAYS);
  glDepthMask(source.writesDepth);
  const GLboolean color = source.writesColor;
  glColorMask(color, color, color, color);
  if (source.showsBothSides) {
    glDisable(GL_CULL_FACE);
  } else {
    glEnable(GL_CULL_FACE);
  }
  using enum ShaderSource::Blend;
  if (source.blend == None) {
    glDisable(GL_BLEND);
  } else {
    glEnable(GL_BLEND);
  }
  glBlendFunc(GL_ONE, source.blend == Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
}

void Clear(const WorldView& view) {
  if (view.setting.clear == Camera::Clear::Nothing) return;
  // glClear obeys the write masks, and the last shader may have switched them off.
  glDepthMask(GL_TRUE);
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  const Color& color = view.setting.background;
  // Blending takes colors as already multiplied by their alpha, so the background has to be too:
  // red 1 at alpha 0.5 is cleared as 0.5.
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  const bool onlyDepth = view.setting.clear == Camera::Clear::DepthOnly;
  glClear(onlyDepth ? GL_DEPTH_BUFFER_BIT : GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void SetView(Shader& shader, const WorldView& view) {
  const WorldView::Setting& setting = view.setting;
  // The size of a pixel in the world. An orthographic view 10 units high has 0.2 in
  // projection[1][1], so at 500 pixels this is 2 / (0.2 * 500) = 0.02 units. With perspective it
  // is the size per unit of distance, which is why it goes into the other component below.
  const float pixel = 2 / (setting.projection[1][1] * setting.pixels.Height());
  const bool isOrthographic = setting.projection[3][3] != 0;
  shader.Set("worldToScreen", view.WorldToScreen());
  shader.Set("cameraPosition", view.position);
  shader.Set("cameraForward", view.forward);
  shader.Set("screenOrigin", setting.pixels.min);
  shader.Set("screenSize", setting.pixels.Size());
  shader.Set("pixelSize", isOrthographic ? Vector2(pixel, 0) : Vector2(0, pixel));
  shader.Set("time", float(Clock::Time()));
  shader.Set("hasScenery", int(setting.hasScenery));
}

// With one sample per pixel, items with edges aren't drawn.
enum class Samples { Many, One };

// If the view has casters, `shadowMap` must have been drawn for this very view.
void DrawMeshes(const WorldView& view, const Rect& area, Samples samples, const ShadowMap& shadowMap) {
  const ShadowMap* shadows = view.casters.empty() ? nullptr : &shadowMap;
  const Light* sun = FindSun();
  int layer = 0;
  Lights lights(layer);
  glActiveTexture(GL_TEXTURE0);
  glBindTexture(GL_TEXTURE_2D, shadows ? shadows->Name() : 0);
  const Shader* inUse = nullptr;
  for (const WorldItem& item : view.items) {
    if (!item.area.Overlaps(area) || (samples == Samples::One && item.hasEdges)) continue;
    // The exchange stores the new layer and compares the old one with it. Forgetting the shader in
    // use makes the next step send the new lights even if the shader stays the same.
    if (std::exchange(layer, item.layer) != item.layer) {
      lights = Lights(layer);
      inUse = nullptr;
    }
    Shader& shader = MeshShader(item.material->Shader(), lights.lampCount > 0);
    if (std::exchange(inUse, &shader) != &shader) {
      shader.Use();
      SetView(shader, view);
      lights.Set(shader);
      shader.Set("shadowDepths", 0);
      if (shadows) {
        shader.Set("worldToShadow", shadows->ToShadow());
        shader.Set("shadowCovered", shadows->Covered());
      }
      Apply(shader.Source());
    }
    SetPlace(shader, item.toWorld);
    // The shadow map belongs to the strongest sun of all, so a layer that is lit by another sun
    // gets no shadows from it.
    shader.Set("shadowStrength", shadows && lights.sun == sun && item.receivesShadows ? 1.0f : 0.0f);
    shader.SetMaterial(item.material, 1);
    item.mesh->Draw(item.part);
  }
  // RestoreState doesn't touch the clip distances, so they are switched off here.
  ClipToShadows(false);
}

// Restores the state that panels are drawn with.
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

static Rect AllOf(const RenderTarget& target) { return {{0, 0}, {target.Width(), target.Height()}}; }

// Multisampling costs four times as much, so it is limited to the areas of items with edges.
static void DrawViews(const std::vector<WorldView>& views, RenderTarget& target, const Rect& area) {
  static SmoothBuffer buffer;
  static ShadowMap shadowMap;
  PixelAreas smooth(area);
  for (const WorldView& view : views) {
    for (const WorldItem& item : view.items) {
      if (!item.hasEdges) continue;
      for (const Rect& part : item.areas) smooth.Add(part);
    }
  }
  // If the first camera clears the whole target, no other clear is needed. Clearing a part costs as much as filling it.
  const WorldView::Setting& first = views.front().setting;
  // `views` must not be empty. The callers check this, or pass a group that has at least one
  // camera.
  const bool clearsColor = first.clear == Camera::Clear::Color || first.clear == Camera::Clear::Sky;
  const bool isClearedByFirst = clearsColor && first.pixels == AllOf(target);
  const auto draw = [&](const Rect& part, Samples samples) {
    for (const WorldView& view : views) {
      const Rect shown = view.setting.pixels.Common(part);
      if (shown.IsEmpty()) continue;
      // All views share one shadow map, so each fills it right before its own meshes. The
      // framebuffer and viewport are set only after that.
      if (!view.casters.empty()) shadowMap.Draw(view);
      if (samples == Samples::Many) {
        buffer.Begin(target.Width(), target.Height());
      } else {
        glBindFramebuffer(GL_FRAMEBUFFER, target.UseFramebuffer());
      }
      const Rect& pixels = view.setting.pixels;
      glViewport(int(pixels.min.x), int(pixels.min.y), int(pixels.Width()), int(pixels.Height()));
      Limits::Cut(shown);
      // With one sample, the clear ahead of the loop has already laid down the first camera's
      // background. In the multisampled buffer nothing has, so there the first view clears for
      // itself.
      if (samples == Samples::Many || !isClearedByFirst || &view != &views.front()) Clear(view);
      DrawMeshes(view, shown, samples, shadowMap);
    }
  };
  if (const std::vector<Rect> rest = smooth.Rest(); !rest.empty()) {
    glBindFramebuffer(GL_FRAMEBUFFER, target.UseFramebuffer());
    Limits::Cut(area);
    Graphics::Now().Clear(isClearedByFirst ? first.background : colors::None);
    for (const Rect& part : rest) draw(part, Samples::One);
  }
  for (const Rect& part : smooth.All()) {
    buffer.Begin(target.Width(), target.Height());
    Limits::Cut(part);
    if (!isClearedByFirst) Graphics::Now().Clear(colors::None);
    draw(part, Samples::Many);
    RestoreState();
    // Each view cut the drawing to its own share of the part, but the copy needs all of it.
    Limits::Cut(part);
    buffer.CopyInto(target, part);
  }
  RestoreState();
}

static std::vector<WorldView> LookThrough(const std::multimap<int, Camera*>& inOrder, const RenderTarget& target) {
  std::vector<WorldView> views;
  for (const auto& [depth, camera] : inOrder) {
    views.emplace_back(*camera, Vector2(target.Width(), target.Height()));
  }
  return views;
}

// Cameras with the same target are drawn together. The views of the screen are returned to be drawn last, as they may
// show the other targets.
static std::vector<WorldView> DrawTargets(const std::vector<Camera*>& cameras) {
  std::map<RenderTarget*, std::multimap<int, Camera*>> targets;
  // Cameras of the same depth stay in the order of the list, as a multimap keeps equal keys in the
  // order of insertion.
  for (Camera* camera : cameras) targets[camera->target].emplace(camera->depth, camera);
  // This comes before the views are made, because they take bounds and checksums from the meshes.
  SkinnedMesh::PoseAll();
  for (const auto& [target, inOrder] : targets) {
    if (target) DrawViews(LookThrough(inOrder, *target), *target, AllOf(*target));
  }
  Graphics::Now().BindTarget();
  // If no camera shows on the screen, the lookup adds an empty group and the result is empty.
  return LookThrough(targets[nullptr], Graphics::Now().Target());
}

void WorldPicture::Update(PixelAreas& changed) {
  const std::vector<WorldView> before = std::exchange(views, DrawTargets(WorldParts::Now().cameras));
  // Views are compared by their position in the list, which means nothing once a camera has come
  // or gone.
  if (views.size() != before.size()) return changed.AddAll();
  for (std::size_t i = 0; i < views.size(); ++i) views[i].AddChanges(before[i], changed);
}

// The items hold plain pointers to meshes and materials, so these have to live until the next
// Update.
void WorldPicture::Draw(const Rect& area) const {
  if (views.empty()) return;
  DrawViews(views, Graphics::Now().Target(), area);
  Graphics::Now().BindTarget();
}

void DrawWorldWith(const std::vector<Camera*>& cameras) {
  Graphics& graphics = Graphics::Now();
  const std::vector<WorldView> onScreen = DrawTargets(cameras);
  if (onScreen.empty()) return;
  graphics.BeginDrawing();
  DrawViews(onScreen, graphics.Target(), AllOf(graphics.Target()));
  graphics.BindTarget();
}

void DrawWorld() {
  if (Graphics::Exists() && !WorldParts::Now().cameras.empty()) DrawWorldWith(WorldParts::Now().cameras);
}
