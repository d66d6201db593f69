#pragma once
#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"
#include "engine/object/Component.h"

class RenderTarget;

struct Ray {
  Vector3 origin{0, 0, 0}, direction{0, 0, 1};
  Vector3 At(float distance) const { return origin + direction * distance; }
};

// Draws the world's meshes from its object's position, looking along +z, in every frame before the panels. Screen
// positions are pixels from the lower left corner; their z is the distance in front of the camera.
class Camera final : public Component {
 public:
  enum class Clear { Color, Sky, DepthOnly, Nothing };
  Clear clear = Clear::Color;
  Color background = colors::Black;
  float nearPlane = 0.3f, farPlane = 1000;
  float fieldOfView = 60;         // vertical, in degrees
  float orthographicSize = 0;     // half of the visible height; 0: perspective projection
  Rect viewport{{0, 0}, {1, 1}};  // part of the target, 0 to 1
  int depth = 0;                  // larger ones draw later
  std::uint32_t layers = ~0u;     // one bit per visible layer
  Ref<RenderTarget> target;       // null: the screen

  // Hides objects behind the scenery of a painted background. Ignored unless the camera clears to a colour.
  bool hasScenery = false;

  // Replaces the projection that follows from the values above.
  void SetProjection(const Matrix4& matrix) { ownProjection = matrix; }
  void ResetProjection() { ownProjection.reset(); }
  Matrix4 Projection() const;
  Matrix4 WorldToCamera() const;  // in camera space x is right, y up, and z points backwards
  Vector2 PixelSize() const;
  bool Shows(const GameObject& object) const;  // by its layer

  Vector3 WorldToViewport(const Vector3& world) const;  // 0 to 1
  Vector3 ViewportToWorld(const Vector3& point) const;
  Vector3 WorldToScreen(const Vector3& world) const;
  Vector3 ScreenToWorld(const Vector3& pixel) const;
  Ray ScreenToRay(const Vector2& pixel) const;

  void Render();  // draws once, now, even while disabled

  void Enabled() override;
  void Disabled() override;

 private:
  Rect PixelRect() const;
  std::optional<Matrix4> ownProjection;
};
