#pragma once
#include <array>
#include <memory>
#include <optional>
#include <vector>

#include "engine/draw/CardShapes.h"
#include "engine/draw/UiStyles.h"

class Material;
class TextLayout;
class Texture;
struct UiShape;
struct UiShapes;

// What the widgets of a panel draw into. It keeps its shapes: an unchanged panel is shown again, moved, faded or
// scrolled without building them anew. Later shapes cover earlier ones.
class UiCanvas final {
 public:
  UiCanvas();

  // Starts anew. Text is as sharp as `pixelsPerUnit` allows, and straight edges lie on whole pixels.
  void Begin(float pixelsPerUnit);
  // Whether what it holds can be shown as it is.
  bool IsCurrent(float pixelsPerUnit) const;

  // For what follows: where the widget stands in the panel, and the alpha of what lies above it.
  void SetPlace(const Matrix4& toPanel, float alpha = 1);
  // Shows only what lies in this area, until it is taken back. The widget stands upright.
  void PushMask(const Rect& area, const Corners& corners = {});
  void PopMask();

  void AddBox(const Rect& area, const BoxStyle& style);
  void AddPicture(const Rect& area, const Ref<Texture>& picture, const PictureStyle& style = {});
  // With a line alone it is a ring, and with a share an arc.
  void AddEllipse(const Rect& area, const Fill& fill, float line = 0, const Color& lineColor = {},
                  const Share& share = {});
  // A small picture, or a dot, turned about its middle by so many degrees.
  void AddParticle(const Vector2& center, float size, float degrees, const Color& color,
                   const Ref<Texture>& picture = {}, const Ref<Material>& material = {});
  void AddText(const TextLayout& text, const Vector2& topLeft, const Color& tint = colors::White);

  // What of the panel can be seen, in its own units; what lies within `soft` of an edge fades.
  struct Clip {
    Rect area;
    Vector2 softLowerLeft{0, 0}, softUpperRight{0, 0};
    bool operator==(const Clip&) const = default;
  };
  // Into the current target, whose middle is the root's (0, 0).
  void Draw(const Matrix4& toRoot, float alpha = 1, const std::optional<Clip>& clip = {});

  // For comparing: another object whenever it was begun anew.
  const std::shared_ptr<UiShapes>& Shapes() const { return shapes; }
  // The pixels of the current target that show this area of its shapes when it is drawn there.
  Rect PixelsOf(const Rect& area, const Matrix4& toRoot, const std::optional<Clip>& clip = {}) const;
  int DrawCalls() const;
  bool IsEmpty() const;

 private:
  using Shape = UiShape;
  struct Mask {
    Rect area;
    std::array<std::uint16_t, 4> corners;
  };
  CanvasView ViewOf(const Matrix4& toRoot) const;
  Rect InPixels(const Clip& clip) const;
  Shape MakeShape(const Rect& area, const Corners& corners) const;
  void Paint(Shape& shape, const Fill& fill, const Share& share) const;
  void Outline(Shape& shape, float line, const Color& color) const;
  void Add(Shape shape, const Ref<Texture>& picture = {}, const Ref<Material>& material = {});
  void AddPart(const Rect& area, const Rect& source, const Ref<Texture>& picture, const PictureStyle& style);
  struct GlyphLook {
    const Color* color = nullptr;  // absent: each glyph's own
    Color tint;
    float outline = 0, blur = 0;
  };
  void AddGlyphs(const TextLayout& text, const Vector2& topLeft, const GlyphLook& look);

  Vector2 ToPanel(const Vector2& point) const { return origin + right * point.x + up * point.y; }
  // Of lines and corners, in the shape's own pixels.
  float Length(float units) const { return units * (upright ? right.x : pixelsPerUnit); }

  float pixelsPerUnit = 1;
  Vector2 origin{0, 0}, right{1, 0}, up{0, 1};  // of the widget, in pixels of the panel
  float alpha = 1;
  bool upright = true;
  std::vector<Mask> masks;
  std::shared_ptr<UiShapes> shapes;  // never absent
  int glyphVersion = 0;
  CardShapes card;
};
