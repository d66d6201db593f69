#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

class RenderTarget;

// Looks at the widgets of one layer. World units: the screen is 2 high, with 0 in the middle. Switched off, it shows
// nothing by itself, but can still make pictures.
class UiCamera final : public Component {
 public:
  Rect viewport{{0, 0}, {1, 1}};  // the share of the screen that it fills

  static UiCamera* FindForLayer(int layer);

  void Render(RenderTarget& into);  // once, as high as the root is

  Vector3 WorldToViewport(const Vector3& world) const;  // 0 to 1
  Vector3 ViewportToWorld(const Vector3& point) const;
  Vector3 WorldToScreen(const Vector3& world) const;  // pixels from the lower left corner
  Vector3 ScreenToWorld(const Vector3& pixel) const;

  void Created() override;
  void Destroyed() override;
};
