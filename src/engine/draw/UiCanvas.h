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

// Collects the shapes that a panel's widgets draw; later shapes cover earlier ones. The shapes are kept, so that an
// unchanged panel can be moved, faded or scrolled without rebuilding them.
class UiCanvas final {
 public:
  UiCanvas();

  // Removes all shapes. Text is rendered for `pixelsPerUnit`, and straight edges are aligned to whole pixels.
  void Begin(float pixelsPerUnit);
  // Whether the shapes can be drawn without a rebuild.
  bool IsCurrent(float pixelsPerUnit) const;

  // Sets the widget's place in the panel and its inherited alpha for the shapes added next.
  void SetPlace(const Matrix4& toPanel, float alpha = 1);
  // Clips the shapes added next to this area, until `PopMask`. The widget must be upright.
  void PushMask(const Rect& area, const Corners& corners = {});
  void PopMask();

  void AddBox(const Rect& area, const BoxStyle& style);
  void AddPicture(const Rect& area, const Ref<Texture>& picture, const PictureStyle& style = {});
  // An outline without a fill gives a ring, a share an arc.
  void AddEllipse(const Rect& area, const Fill& fill, float line = 0, const Color& lineColor = {},
                  const Share& share = {});
  // A picture, or a dot if null, turned about its centre.
  void AddParticle(const Vector2& center, float size, float degrees, const Color& color,
                   const Ref<Texture>& picture = {}, const Ref<Material>& material = {});
  void AddText(const TextLayout& text, const Vector2& topLeft, const Color& tint = colors::White);

  // The visible part of the panel, in its units. Shapes fade within the `soft` distances from its edges.
  struct Clip {
    Rect area;
    Vector2 softLowerLeft{0, 0}, softUpperRight{0, 0};
    bool operator==(const Clip&) const = default;
  };
  // Draws into the current target, whose centre is the root's (0, 0).
  void Draw(const Matrix4& toRoot, float alpha = 1, const std::optional<Clip>& clip = {});

  // For comparison: `Begin` creates a new object.
  const std::shared_ptr<UiShapes>& Shapes() const { return shapes; }
  // Returns the pixels of the current target that `area` covers when drawn with these arguments.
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
    const Color* color = nullptr;  // null: each glyph's own colour
    Color tint;
    float outline = 0, blur = 0;
  };
  void AddGlyphs(const TextLayout& text, const Vector2& topLeft, const GlyphLook& look);

  Vector2 ToPanel(const Vector2& point) const { return origin + right * point.x + up * point.y; }
  // Converts line widths and corner radii to the shape's pixels.
  float Length(float units) const { return units * (upright ? right.x : pixelsPerUnit); }

  float pixelsPerUnit = 1;
  Vector2 origin{0, 0}, right{1, 0}, up{0, 1};  // of the widget, in pixels of the panel
  float alpha = 1;
  bool upright = true;
  std::vector<Mask> masks;
  std::shared_ptr<UiShapes> shapes;  // never null
  int glyphVersion = 0;
  CardShapes card;
};
