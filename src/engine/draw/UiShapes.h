#pragma once
#include <cstdint>
#include <vector>

#include "engine/draw/Material.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Rect.h"
#include "engine/draw/ShownValues.h"

// One shape, in the layout that is sent to the graphics card. Lengths are pixels of the panel.
struct UiShape {
  static constexpr float Solid = -1e6f;
  Vector2 right{1, 0}, up{0, 1};  // its own axes
  Vector2 center{0, 0}, half{0, 0};
  Rect source;
  Rect mask;
  float line = 0, blur = 0;
  float hollow = Solid;  // for shadows: the area of the box, this much higher, is left out
  float arcStart = 0, arcLength = 1;
  std::uint16_t corners[4] = {};  // in 1/8 pixels; upper left, upper right, lower right, lower left
  std::uint16_t maskCorners[4] = {};
  std::uint32_t from = 0, to = 0, lineColor = 0;
  enum Kind : std::uint8_t { Box, Ellipse, Glyph } kind = Box;
  std::uint8_t unused = 0;
  std::uint8_t direction = 0;  // bit 0: the gradient runs to the right; above it, the side where a share starts
  std::uint8_t layer = 0;

  bool operator==(const UiShape&) const = default;
  Rect Area() const;  // bounds of all pixels that the shape can colour
};

// Kinds of shapes with a specialised shader. A software renderer runs the whole shader for every pixel, so one shader
// for all shapes would be slow.
enum class UiKind : std::uint8_t {
  Fill,     // large, in one colour, and on whole pixels
  Copy,     // a picture on whole pixels, in its own size
  Picture,  // a picture on whole pixels, in another size
  Letter,
  Box,
  Shadow,
  Other,  // round shapes, parts of shapes, pictures with corners, and whatever has a material
};

// Shapes that are drawn by one call.
struct UiBatch {
  UiKind kind = UiKind::Box;
  Ref<Texture> picture;
  Ref<Material> material;
  bool hasPicture = false;
  int count = 0;
  std::vector<Rect> areas;  // rough areas that the batch covers

  void AddArea(const Rect& area);
  bool Overlaps(const Rect& area) const;
  ShownValues Values() const;  // the values that the batch is drawn with
};

// The shapes of a canvas. They don't change once they are complete, so that they can be compared with later ones.
struct UiShapes {
  std::vector<UiShape> shapes;  // later ones cover earlier ones
  std::vector<std::uint16_t> batchOf;
  std::vector<UiBatch> batches;  // in the order in which they are drawn

  void Add(const UiShape& shape, UiKind kind, const Ref<Texture>& picture, const Ref<Material>& material);
  Rect Area() const;
  bool HaveDynamicContent() const;  // some have a material, or a picture that was changed or drawn into
};
