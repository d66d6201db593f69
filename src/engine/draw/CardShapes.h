#pragma once
#include "engine/draw/CardName.h"
#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"

enum class UiClip;
struct UiBatch;
struct UiShapes;

// Maps the pixels of a canvas to those of a target.
struct CanvasView {
  Vector4 axes;
  Vector2 place;

  bool IsSteady() const { return axes == Vector4(1, 0, 0, 1); }  // neither scaled nor turned
  bool IsUpright() const { return axes.y == 0 && axes.z == 0 && axes.x > 0 && axes.w > 0; }
  Vector2 ToTarget(const Vector2& pixel) const {
    return place + Vector2(axes) * pixel.x + Vector2(axes.z, axes.w) * pixel.y;
  }
  Rect PixelsOf(const Rect& area) const;
};

// Keeps the shapes of one canvas on the graphics card and draws them into the current target.
class CardShapes {
 public:
  struct Drawing {
    CanvasView view;
    Vector2 target;
    float alpha;
    UiClip clip;
    Vector4 clipArea, clipSoft;
  };
  void Forget() { sent = false; }  // call when the shapes have changed
  void Draw(const UiShapes& shapes, const Drawing& how, const Rect& visible);

 private:
  void Send(const UiShapes& shapes);
  void PointTo(int first);
  void Draw(const UiBatch& batch, int first, const Drawing& how, unsigned glyphs);

  bool sent = false;
  int pointedTo = -1;
  CardVertexArray array;
  CardBuffer buffer;
};
