#pragma once
#include <cstdint>
#include <vector>

#include "engine/draw/Material.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Rect.h"
#include "engine/draw/ShownValues.h"

// Sent to the card as it is, one for every shape. Lengths are pixels of the panel.
struct UiShape {
  static constexpr float Solid = -1e6f;
  Vector2 right{1, 0}, up{0, 1};  // its own axes
  Vector2 center{0, 0}, half{0, 0};
  Rect source;
  Rect mask;
  float line = 0, blur = 0;
  float hollow = Solid;  // left open where the box stands, this much higher
  float arcStart = 0, arcLength = 1;
  std::uint16_t corners[4] = {};  // 8ths; upper left, upper right, lower right, lower left
  std::uint16_t maskCorners[4] = {};
  std::uint32_t from = 0, to = 0, lineColor = 0;
  enum Kind : std::uint8_t { Box, Ellipse, Glyph } kind = Box;
  std::uint8_t unused = 0;
  std::uint8_t direction = 0;  // 1: the colours run to the right; plus twice the side that its share starts from
  std::uint8_t layer = 0;

  bool operator==(const UiShape&) const = default;
  Rect Area() const;  // all that it can colour
};

// What has a small shader of its own. A renderer without a card works through all of a shader for every pixel, also
// through what is there for other shapes.
enum class UiKind : std::uint8_t {
  Fill,     // large, in one colour, and on whole pixels
  Copy,     // a picture on whole pixels, one for one
  Picture,  // one on whole pixels in another size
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
  std::vector<Rect> areas;  // that it colours, roughly

  void AddArea(const Rect& area);
  bool Overlaps(const Rect& area) const;
  ShownValues Values() const;  // that it is drawn with
};

// What a canvas shows. It isn't changed once it is complete, so that it can be compared with what comes after it.
struct UiShapes {
  std::vector<UiShape> shapes;  // later ones cover earlier ones
  std::vector<std::uint16_t> batchOf;
  std::vector<UiBatch> batches;  // in the order in which they are drawn

  void Add(const UiShape& shape, UiKind kind, const Ref<Texture>& picture, const Ref<Material>& material);
  Rect Area() const;
  bool ChangeByThemselves() const;  // they have a material, or a picture that is being drawn or was changed
};
