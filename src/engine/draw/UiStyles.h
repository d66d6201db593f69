#pragma once
#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"
#include "engine/object/Object.h"

class Material;

// Styles for the shapes of a canvas. Lengths are units.

struct Corners {
  float topLeft = 0, topRight = 0, bottomRight = 0, bottomLeft = 0;
  Corners() = default;
  Corners(float all) : topLeft(all), topRight(all), bottomRight(all), bottomLeft(all) {}
  Corners(float tl, float tr, float br, float bl) : topLeft(tl), topRight(tr), bottomRight(br), bottomLeft(bl) {}
  bool operator==(const Corners&) const = default;
};

// A gradient from `from` to `to`, downwards or to the right.
struct Fill {
  Color from = colors::White, to = colors::White;
  enum class Direction { Down, Right } direction = Direction::Down;
  Fill() = default;
  Fill(const Color& color) : from(color), to(color) {}
  Fill(const Color& from, const Color& to, Direction direction = Direction::Down)
      : from(from), to(to), direction(direction) {}
};

// The part of a shape that is drawn.
struct Share {
  float amount = 1;  // 0 to 1
  enum class Direction { Right, Left, Up, Down, Clockwise, Counterclockwise } direction = Direction::Right;
  float start = 0;  // for arcs: part of a full turn, from the top
};

struct BoxStyle {
  Fill fill;
  Corners corners;
  float line = 0;  // outline along the inside of the edge
  Color lineColor;
  float lip = 0;  // the hard edge below a button
  Color lipColor;
  float shadowDrop = 0, shadowBlur = 0;
  Color shadowColor = colors::None;  // clear: no shadow
  float ring = 0, ringGap = 2;       // around the box, for the focus
  Color ringColor;
  Share share;
};

struct PictureStyle {
  Fill tint;
  Rect source{{0, 0}, {1, 1}};  // the part of the picture that shows, y up; more than 1 repeats it
  Corners corners;
  // Sliced: the edges, in pixels of the picture, keep their size while the middle grows. Tiled: the source is repeated
  // in its own size.
  enum class Mode { Simple, Sliced, Tiled } mode = Mode::Simple;
  float left = 0, bottom = 0, right = 0, top = 0;
  float scale = 1;  // units per pixel of the picture, for Sliced and Tiled
  Share share;
  Ref<Material> material;
};
