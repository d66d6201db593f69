#pragma once
#include <array>

#include "engine/draw/Camera.h"
#include "engine/draw/WorldItems.h"

class Light;
class PixelAreas;

// A mesh that casts a shadow, and its transform in one frame.
struct ShadowCaster {
  Mesh* mesh = nullptr;
  Matrix4 toWorld{1};
  Bounds bounds;
  std::uint32_t shape = 0;
  bool operator==(const ShadowCaster& other) const { return shape == other.shape && toWorld == other.toWorld; }
};

// Everything that determines a camera's picture of the world in one frame.
struct WorldView {
  // If any of these values changes, the whole view is redrawn.
  struct Setting {
    Rect pixels;  // of the target
    Matrix4 projection{1}, worldToCamera{1};
    Camera::Clear clear = Camera::Clear::Color;
    Color background;
    bool hasScenery = false;
    std::vector<Vector4> lights;
    bool operator==(const Setting&) const = default;
  } setting;
  Vector3 position{0, 0, 0}, forward{0, 0, 1};
  Quaternion sun{1, 0, 0, 0};
  std::vector<WorldItem> items;
  std::vector<ShadowCaster> casters;  // empty: no shadows

  explicit WorldView(const Camera& camera, const Vector2& targetSize);
  Matrix4 WorldToScreen() const { return setting.projection * setting.worldToCamera; }
  void AddChanges(const WorldView& before, PixelAreas& changed) const;

 private:
  void AddShadowOf(const ShadowCaster& caster, PixelAreas& changed) const;
};

const Light* FindSun(std::uint32_t layers = ~0u);
