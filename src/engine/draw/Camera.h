#pragma once
#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"
#include "engine/object/Component.h"

class RenderTarget;

struct Ray {
  Vector3 origin{0, 0, 0}, direction{0, 0, 1};
  Vector3 At(float distance) const { return origin + direction * distance; }
};

// Shows the meshes of the world from its object's place, looking along +z. While switched on it draws in every frame,
// before the panels. Positions on the screen are pixels from the lower left corner; their z is the distance in front.
class Camera final : public Component {
 public:
  enum class Clear { Color, Sky, DepthOnly, Nothing };
  Clear clear = Clear::Color;
  Color background = colors::Black;
  float nearPlane = 0.3f, farPlane = 1000;
  float fieldOfView = 60;         // degrees, from top to bottom
  float orthographicSize = 0;     // half of the height that it shows; 0: things get smaller with distance
  Rect viewport{{0, 0}, {1, 1}};  // the share of its target
  int depth = 0;                  // larger ones draw later
  std::uint32_t layers = ~0u;     // a bit for each layer that it shows
  Ref<RenderTarget> target;       // absent: the screen

  // Whether a painted view hides what lies behind its scenery. It doesn't while the camera draws over another picture.
  bool hasScenery = false;

  // What the lens does, where the values above don't say it.
  void SetProjection(const Matrix4& matrix) { ownProjection = matrix; }
  void ResetProjection() { ownProjection.reset(); }
  Matrix4 Projection() const;
  Matrix4 WorldToCamera() const;  // there, x is right, y up, and z points backwards
  Vector2 PixelSize() const;
  bool Shows(const GameObject& object) const;  // by its layer

  Vector3 WorldToViewport(const Vector3& world) const;  // 0 to 1
  Vector3 ViewportToWorld(const Vector3& point) const;
  Vector3 WorldToScreen(const Vector3& world) const;
  Vector3 ScreenToWorld(const Vector3& pixel) const;
  Ray ScreenToRay(const Vector2& pixel) const;

  void Render();  // now, once, also while it is switched off

  void Enabled() override;
  void Disabled() override;

 private:
  Rect PixelRect() const;
  std::optional<Matrix4> ownProjection;
};
