#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

class RenderTarget;

// Shows the widgets of one layer. In world units the screen is 2 high, with 0 in the middle. If disabled, nothing
// appears on the screen, but `Render` still works.
class UiCamera final : public Component {
 public:
  Rect viewport{{0, 0}, {1, 1}};  // part of the screen, 0 to 1

  static UiCamera* FindForLayer(int layer);

  void Render(RenderTarget& into);  // draws once; the root's height fills the target

  Vector3 WorldToViewport(const Vector3& world) const;  // 0 to 1
  Vector3 ViewportToWorld(const Vector3& point) const;
  Vector3 WorldToScreen(const Vector3& world) const;  // pixels from the lower left corner
  Vector3 ScreenToWorld(const Vector3& pixel) const;

  void Created() override;
  void Destroyed() override;
};
