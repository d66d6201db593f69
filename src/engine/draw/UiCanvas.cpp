/*
 * Collects boxes, ellipses, pictures, particles and text as shapes measured in pixels, and draws
 * them as often as needed. `Begin` starts an empty list at a given scale, and `SetPlace` sets the
 * transform and opacity for what is added next. The adding functions build a shape, colour it with
 * `Paint` and `Outline` and pass it to `Add`, which applies the innermost mask and chooses a
 * shader. `Draw` adds nothing to the list: view, clip and panel opacity are given anew each time,
 * so moving a panel needs no new shapes.
 */
#include "engine/draw/UiCanvas.h"

#include <glm/trigonometric.hpp>

#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Limits.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/TextLayout.h"
#include "engine/draw/Texture.h"
#include "engine/draw/UiShader.h"

UiCanvas::UiCanvas() : shapes(std::make_shared<UiShapes>()) {}

void UiCanvas::Begin(float newPixelsPerUnit) {
  pixelsPerUnit = newPixelsPerUnit;
  // A new list instead of a cleared one, so anyone who still shares the old list keeps its shapes.
  shapes = std::make_shared<UiShapes>();
  masks.clear();
  card.Forget();
  glyphVersion = GlyphAtlas::Shared().Version();
  // Has to follow the change of `pixelsPerUnit`, which is multiplied into the stored axes.
  SetPlace(Matrix4(1));
}

int UiCanvas::DrawCalls() const { return int(shapes->batches.size()); }
bool UiCanvas::IsEmpty() const { return shapes->shapes.empty(); }
// Shapes are measured in pixels and contain places in the glyph atlas, so they have to be added
// again when the scale or the atlas version differs.
bool UiCanvas::IsCurrent(float forPixelsPerUnit) const {
  return pixelsPerUnit == forPixelsPerUnit && glyphVersion == GlyphAtlas::Shared().Version();
}

void UiCanvas::SetPlace(const Matrix4& toPanel, float newAlpha) {
  origin = Vector2(toPanel[3]) * pixelsPerUnit;
  right = Vector2(toPanel[0]) * pixelsPerUnit;
  up = Vector2(toPanel[1]) * pixelsPerUnit;
  // True if the matrix neither turns nor mirrors. Only then can edges be moved to whole pixels.
  upright = right.y == 0 && up.x == 0 && right.x > 0 && up.y > 0;
  alpha = newAlpha;
}

// Corner radii in eighths of a pixel, at most half the shorter side. A radius of 20 at scale 2 on
// a shape with half size 50x15 becomes min(40, 15) * 8 = 120.
static std::array<std::uint16_t, 4> Eighths(const Corners& corners, float scale, const Vector2& half) {
  const float most = std::min(half.x, half.y);
  const auto eighths = [&](float corner) { return std::uint16_t(std::lround(std::min(corner * scale, most) * 8)); };
  return {eighths(corners.topLeft), eighths(corners.topRight), eighths(corners.bottomRight),
          eighths(corners.bottomLeft)};
}

// Rounds both edges to the nearest pixel, so that neighbours neither part nor overlap. Halves are rounded up here and
// down in `ViewOf`, so that both together are exact.
static Rect Snapped(const Rect& area) {
  const Rect snapped{glm::floor(area.min + 0.5f), glm::floor(area.max + 0.5f)};
  // Keeps thin areas visible: 10.1 to 10.4 would round to 10 on both sides and becomes 10 to 11.
  return {snapped.min, glm::max(snapped.max, snapped.min + 1.0f)};
}

UiCanvas::Shape UiCanvas::MakeShape(const Rect& area, const Corners& corners) const {
  Shape shape;
  if (upright) {
    Rect place{ToPanel(area.min), ToPanel(area.max)};
    const Rect edges = Snapped(place);
    // Circles keep equal sides.
    const bool isCircle = area.Width() == area.Height() && corners.topLeft * 2 >= area.Width();
    // Rounding the edges separately can make a circle uneven: 0.2 to 10.6 gives 11 pixels, 0.6 to
    // 11.0 gives 10. Its size is therefore rounded by itself, here to 10 both ways.
    place = isCircle ? Rect::FromSize(edges.min, glm::max(glm::round(place.Size()), 1.0f)) : edges;
    shape.center = place.Center();
    shape.half = place.Size() * 0.5f;
  } else {
    // The axes keep the scale of the matrix, so the half size is measured without it. Nothing is
    // rounded, since turned edges don't follow the pixels.
    shape.right = right / pixelsPerUnit;
    shape.up = up / pixelsPerUnit;
    shape.center = ToPanel(area.Center());
    shape.half = area.Size() * 0.5f * pixelsPerUnit;
  }
  std::ranges::copy(Eighths(corners, Length(1), shape.half), shape.corners);
  return shape;
}

void UiCanvas::PushMask(const Rect& area, const Corners& corners) {
  const Rect place = Snapped({ToPanel(area.min), ToPanel(area.max)});
  Mask mask{place, Eighths(corners, Length(1), place.Size() * 0.5f)};
  if (!masks.empty()) {  // a corner shared with the enclosing mask keeps its rounding
    const Mask& around = masks.back();
    // Each mask is stored already cut to the ones around it, so `Add` needs to look at the last
    // one alone.
    mask.area = place.Common(around.area);
    const bool left = mask.area.min.x == around.area.min.x, right = mask.area.max.x == around.area.max.x;
    const bool bottom = mask.area.min.y == around.area.min.y, top = mask.area.max.y == around.area.max.y;
    // In the same order as the result of `Eighths`: clockwise from the top left.
    const std::array<bool, 4> shared{left && top, right && top, right && bottom, left && bottom};
    for (std::size_t i = 0; i < 4; ++i) {
      if (shared[i]) mask.corners[i] = std::max(mask.corners[i], around.corners[i]);
    }
  }
  masks.push_back(mask);
}
void UiCanvas::PopMask() { masks.pop_back(); }

static bool IsWhole(const Vector2& pixel) { return pixel == glm::floor(pixel); }

// The cheapest shader that can draw the shape.
static UiKind KindOf(const UiShape& shape, const Texture* picture, bool hasMaterial) {
  constexpr float largeArea = 30000;  // smaller fills aren't worth a draw call of their own
  // The order matters. A material replaces the built-in shaders, and ellipses and partly shown
  // shapes need the general one whatever else they have.
  if (hasMaterial) return UiKind::Other;
  if (shape.kind == UiShape::Glyph) return UiKind::Letter;
  if (shape.kind == UiShape::Ellipse || shape.arcLength < 1) return UiKind::Other;
  if (shape.blur > 0) return UiKind::Shadow;
  // A plain shape is a single-coloured rectangle with its edges on whole pixels, so it needs no
  // smoothing, rounding or masking.
  const bool isPlain = std::ranges::all_of(shape.corners, [](int corner) { return corner == 0; }) && shape.line == 0 &&
                       shape.hollow == UiShape::Solid && shape.from == shape.to && shape.mask.IsEmpty() &&
                       shape.right == Vector2(1, 0) && shape.up == Vector2(0, 1) &&
                       IsWhole(shape.center - shape.half) && IsWhole(shape.center + shape.half);
  if (picture) {
    const Vector2 size(picture->Width(), picture->Height()), corner = shape.source.min * size;
    // One texel per pixel, starting at a whole texel and inside the picture: texels can be copied
    // without filtering. A 32x32 picture shown whole at 32x32 pixels qualifies; at 33 pixels wide
    // it doesn't.
    const bool isOneForOne = glm::distance(shape.source.Size() * size, shape.half * 2.0f) < 0.01f &&
                             glm::distance(corner, glm::round(corner)) < 0.01f &&
                             Rect{{0, 0}, {1, 1}}.Common(shape.source) == shape.source;
    return !isPlain ? UiKind::Other : isOneForOne ? UiKind::Copy : UiKind::Picture;
  }
  // Half sizes multiplied by 4 give the area: 200x150 pixels just reach the limit, 200x149 stay a
  // box.
  return isPlain && shape.half.x * shape.half.y * 4 >= largeArea ? UiKind::Fill : UiKind::Box;
}

void UiCanvas::Add(Shape shape, const Ref<Texture>& picture, const Ref<Material>& material) {
  if (!masks.empty()) {
    const Mask& mask = masks.back();
    // Shapes that are completely masked out are dropped here and cost nothing when drawing.
    if (mask.area.IsEmpty() || !mask.area.Overlaps(shape.Area())) return;
    const bool isSquare = mask.corners == std::array<std::uint16_t, 4>{};
    const Rect area = shape.Area();
    // A shape that lies entirely inside a square mask is stored without it. It can then still
    // count as plain in `KindOf` and get a cheaper shader.
    if (!isSquare || mask.area.Common(area) != area) {
      shape.mask = mask.area;
      std::ranges::copy(mask.corners, shape.maskCorners);
    }
  }
  shapes->Add(shape, KindOf(shape, picture, material), picture, material);
}

static bool IsClear(const Fill& fill) { return fill.from.a <= 0 && fill.to.a <= 0; }

void UiCanvas::Paint(Shape& shape, const Fill& fill, const Share& share) const {
  shape.from = fill.from.WithAlpha(fill.from.a * alpha).ToBytes();
  shape.to = fill.to.WithAlpha(fill.to.a * alpha).ToBytes();
  // The lowest bit is the direction of the gradient. The bits above it are for a straight share
  // and stay 0 for a round one.
  shape.direction = fill.direction == Fill::Direction::Right ? 1 : 0;
  const float amount = std::clamp(share.amount, 0.0f, 1.0f);
  // Holds the amount for straight shares as well; `KindOf` takes anything below 1 as partly shown.
  shape.arcLength = amount;
  if (share.direction >= Share::Direction::Clockwise) {
    // Both round directions are stored as an arc from its start onwards, so the counterclockwise
    // one starts earlier: start 0.75 and amount 0.5 give 0.25.
    shape.arcStart = share.direction == Share::Direction::Clockwise ? share.start : share.start - amount;
  } else {
    // The 1 is added so that the first direction differs from no direction: numbers 0 and 1 become
    // 2 and 4, and with a gradient to the right 3 and 5.
    shape.direction |= std::uint8_t(2 * (int(share.direction) + 1));
  }
}
void UiCanvas::Outline(Shape& shape, float line, const Color& color) const {
  if (line <= 0) return;
  // Whole pixels keep lines sharp, and at least one keeps thin lines visible at small scales.
  shape.line = std::max(std::round(Length(line)), 1.0f);
  shape.lineColor = color.WithAlpha(color.a * alpha).ToBytes();
}

void UiCanvas::AddBox(const Rect& area, const BoxStyle& style) {
  // With nothing of the share to show, the shadow, lip and ring are left out, too.
  if (area.IsEmpty() || style.share.amount <= 0) return;
  const Shape place = MakeShape(area, style.corners);
  // Works from back to front: shadow, lip, the box itself, then the ring, since later shapes cover
  // earlier ones.
  const bool showsWhatLiesBelow = style.fill.from.a < 1 || style.fill.to.a < 1;
  const auto addBelow = [&](float drop, float blur, const Color& color) {
    if (color.a <= 0) return;
    Shape shape = place;
    const float lower = std::round(Length(drop));
    // Moves along the shape's own axis, so the shadow of a turned box turns with it. The drop is
    // whole pixels, which keeps an upright lip sharp.
    shape.center -= shape.up * lower;
    shape.blur = Length(blur);
    // Needed just for a fill that can be seen through; an opaque box covers what lies below it
    // anyway.
    if (showsWhatLiesBelow) shape.hollow = lower;
    Paint(shape, color, {});
    Add(shape);
  };
  addBelow(style.shadowDrop, style.shadowBlur, style.shadowColor);
  if (style.lip > 0) addBelow(style.lip, 0, style.lipColor);
  // A clear fill is still added if it has a visible outline.
  if (!IsClear(style.fill) || (style.line > 0 && style.lineColor.a > 0)) {
    Shape shape = place;
    Paint(shape, style.fill, style.share);
    Outline(shape, style.line, style.lineColor);
    Add(shape);
  }
  if (style.ring > 0) {
    // The area grows by gap and ring together: a gap of 2 and a ring of 3 make 5, and an outline
    // of 3 along the new edge leaves the 2 free. The corners grow by the same amount, so the ring
    // runs parallel to the box.
    const float wider = style.ringGap + style.ring;
    const Corners& inner = style.corners;
    Shape shape = MakeShape(area.Grown(wider), {inner.topLeft + wider, inner.topRight + wider,
                                                inner.bottomRight + wider, inner.bottomLeft + wider});
    Paint(shape, colors::None, {});
    Outline(shape, style.ring, style.ringColor);
    Add(shape);
  }
}

void UiCanvas::AddEllipse(const Rect& area, const Fill& fill, float line, const Color& lineColor, const Share& share) {
  if (area.IsEmpty() || share.amount <= 0) return;
  // Corners of half the width make `MakeShape` treat equal sides as a circle and keep them equal.
  Shape shape = MakeShape(area, area.Width() / 2);
  shape.kind = Shape::Ellipse;
  Paint(shape, fill, share);
  Outline(shape, line, lineColor);
  Add(shape);
}

void UiCanvas::AddParticle(const Vector2& center, float size, float degrees, const Color& color,
                           const Ref<Texture>& picture, const Ref<Material>& material) {
  const float turn = glm::radians(degrees), sine = std::sin(turn), cosine = std::cos(turn);
  Shape shape;
  // Turns the axes counterclockwise, with y up. The pixel scale is divided out again because
  // `half` contains it. Particles skip `MakeShape` and its rounding, so they move smoothly between
  // pixels.
  shape.right = (right * cosine + up * sine) / pixelsPerUnit;
  shape.up = (up * cosine - right * sine) / pixelsPerUnit;
  shape.center = ToPanel(center);
  shape.half = Vector2(size * 0.5f * pixelsPerUnit);
  shape.source = {{0, 0}, {1, 1}};
  if (!picture) shape.kind = Shape::Ellipse;
  Paint(shape, color, {});
  Add(shape, picture, material);
}

void UiCanvas::AddPart(const Rect& area, const Rect& source, const Ref<Texture>& picture, const PictureStyle& style) {
  // Common for sliced pictures, where a border of 0 gives parts without any area.
  if (area.IsEmpty()) return;
  Shape shape = MakeShape(area, style.corners);
  shape.source = source;
  Paint(shape, style.tint, style.share);
  Add(shape, picture, style.material);
}

void UiCanvas::AddPicture(const Rect& area, const Ref<Texture>& picture, const PictureStyle& style) {
  if (!picture || area.IsEmpty() || style.share.amount <= 0 || IsClear(style.tint)) return;
  if (style.mode == PictureStyle::Mode::Simple) return AddPart(area, style.source, picture, style);

  // Corners and share would apply to each tile or slice separately, so the parts are added without
  // them.
  PictureStyle part = style;
  part.corners = 0;
  part.share = {};
  const Vector2 size(picture->Width(), picture->Height());
  const Rect& source = style.source;
  if (style.mode == PictureStyle::Mode::Tiled) {
    // At least one unit, or an empty source would keep the loops below from advancing.
    const Vector2 tile = glm::max(source.Size() * size * style.scale, 1.0f);
    for (float y = area.min.y; y < area.max.y; y += tile.y) {
      for (float x = area.min.x; x < area.max.x; x += tile.x) {
        // Tiles start at the lower left, and those at the far edges are cut in place and source
        // alike. In an area 100 wide, tiles of 40 start at 0, 40 and 80; the last shows 20 and
        // takes half of the source.
        const Rect whole = Rect::FromSize({x, y}, tile), shown = whole.Common(area);
        const Vector2 share = shown.Size() / tile;
        AddPart(shown, {source.min, source.min + source.Size() * share}, picture, part);
      }
    }
    return;
  }
  // Borders that don't fit side by side are scaled down together.
  const Vector2 edges = Vector2(style.left + style.right, style.bottom + style.top) * style.scale;
  // Two borders of 30 in an area 40 wide give a fit of 2/3, so each becomes 20 and the middle part
  // vanishes. The 0.01 avoids dividing by zero when there are no borders.
  const float fit = std::min({1.0f, area.Width() / std::max(edges.x, 0.01f), area.Height() / std::max(edges.y, 0.01f)});
  const float scale = style.scale * fit;
  const float xs[] = {area.min.x, area.min.x + style.left * scale, area.max.x - style.right * scale, area.max.x};
  const float ys[] = {area.min.y, area.min.y + style.bottom * scale, area.max.y - style.top * scale, area.max.y};
  // Borders are measured in pixels of the picture, so the source is divided without the scale; a
  // border that is scaled down still shows all of its pixels.
  const float us[] = {source.min.x, source.min.x + style.left / size.x, source.max.x - style.right / size.x,
                      source.max.x};
  const float vs[] = {source.min.y, source.min.y + style.bottom / size.y, source.max.y - style.top / size.y,
                      source.max.y};
  for (int y = 0; y < 3; ++y) {
    for (int x = 0; x < 3; ++x) {
      AddPart({{xs[x], ys[y]}, {xs[x + 1], ys[y + 1]}}, {{us[x], vs[y]}, {us[x + 1], vs[y + 1]}}, picture, part);
    }
  }
}

// ---- Text
void UiCanvas::AddText(const TextLayout& text, const Vector2& topLeft, const Color& tint) {
  const TextStyle& style = text.Style();
  // From back to front. The shadow includes the outline's width, so that it fits the outlined
  // letters.
  if (style.shadowColor.a > 0) {
    AddGlyphs(text, topLeft + style.shadowOffset, {&style.shadowColor, tint, style.outline, style.shadowBlur});
  }
  if (style.outline > 0) AddGlyphs(text, topLeft, {&style.outlineColor, tint, style.outline, 0});
  AddGlyphs(text, topLeft, {nullptr, tint, 0, 0});
}

// Glyphs are rendered in their exact size on screen, at quarter pixels horizontally and whole pixels vertically. Glyphs
// above this size, and those of widgets that are being scaled, are stretched from a similar size.
static constexpr float LargestDrawn = 300;

static float DrawnSize(float size, bool changes) {
  // While the scale changes, sizes are rounded up to one of 8 steps per doubling, so an animation
  // fills the atlas with few sizes, and glyphs are shrunk slightly instead of enlarged: 20 is
  // drawn at 2^(35/8), about 20.75, and stretched by 0.96.
  if (changes) size = std::exp2(std::ceil(std::log2(size) * 8) / 8);
  return std::min(size, LargestDrawn);
}

void UiCanvas::AddGlyphs(const TextLayout& text, const Vector2& topLeft, const GlyphLook& look) {
  const float scale = glm::length(right);
  const float size = text.Style().size * scale;
  // Text below half a pixel in size can't be seen.
  if (size < 0.5f) return;
  const float drawnSize = DrawnSize(size, std::abs(scale - pixelsPerUnit) > 0.001f);
  const float stretch = size / drawnSize;
  const bool exact = upright && stretch == 1;
  // Quarter pixels limit how many variants of a glyph the atlas has to hold.
  const auto rounded = [](float pixels) { return std::round(pixels * 4) / 4; };
  // Outline and blur are stretched along with the glyph, so they are divided by the stretch first.
  FontFace::Drawing drawing{drawnSize, 0, rounded(look.outline * scale / stretch),
                            rounded(look.blur * scale / stretch)};

  for (const TextLayout::Glyph& glyph : text.Glyphs()) {
    Vector2 place = ToPanel(topLeft + glyph.place);
    if (exact) {
      // An x of 10.3 becomes 41 quarters, which is the whole pixel 10 and a glyph drawn with a
      // shift of 0.25.
      const float quarters = std::floor(place.x * 4 + 0.5f);
      const float whole = std::floor(quarters / 4);
      drawing.shift = quarters / 4 - whole;
      place = {whole, std::floor(place.y + 0.5f)};
    }
    const GlyphAtlas::Entry& entry = GlyphAtlas::Shared().Find(*glyph.face, glyph.index, drawing);
    // Glyphs without an image, such as spaces, need no shape.
    if (entry.width == 0) continue;
    Shape shape;
    shape.kind = Shape::Glyph;
    // Axes of length 1 for uniform scaling, as the scale is already part of the drawn size and the
    // stretch.
    shape.right = right / scale;
    shape.up = up / scale;
    shape.half = Vector2(entry.width, entry.height) * 0.5f * stretch;
    // Goes from the pen position to the middle of the image: `left` leads to its left edge and
    // `top` up to its upper edge.
    shape.center = place + shape.right * (float(entry.left) * stretch + shape.half.x) +
                   shape.up * (float(entry.top) * stretch - shape.half.y);
    // The vertical coordinates are swapped, because rows in the atlas run down while shapes go up.
    shape.source = {Vector2(entry.x, entry.y + entry.height) / float(GlyphAtlas::Side),
                    Vector2(entry.x + entry.width, entry.y) / float(GlyphAtlas::Side)};
    shape.layer = std::uint8_t(entry.layer);
    Paint(shape, (look.color ? *look.color : glyph.color) * look.tint, {});
    Add(shape);
  }
}

// ---- Drawing
static Vector2 TargetSize() {
  const RenderTarget& target = Graphics::Now().Target();
  return {target.Width(), target.Height()};
}

CanvasView UiCanvas::ViewOf(const Matrix4& toRoot) const {
  // The root's origin is the middle of the target.
  CanvasView view{{Vector2(toRoot[0]), Vector2(toRoot[1])}, TargetSize() * 0.5f + Vector2(toRoot[3]) * pixelsPerUnit};
  // On a target 101 wide the middle is 50.5, which becomes 50. An edge at 0.5 was rounded up to 1,
  // and 50 + 1 is exactly 50.5 + 0.5.
  if (view.IsSteady()) view.place = glm::ceil(view.place - 0.5f);  // keeps shapes on whole pixels
  return view;
}
Rect UiCanvas::InPixels(const Clip& clip) const {
  // Rounded in the same way as `Snapped`, so shapes and the clip around them end at the same
  // pixel.
  return {glm::floor(clip.area.min * pixelsPerUnit + 0.5f), glm::floor(clip.area.max * pixelsPerUnit + 0.5f)};
}
Rect UiCanvas::PixelsOf(const Rect& area, const Matrix4& toRoot, const std::optional<Clip>& clip) const {
  return ViewOf(toRoot).PixelsOf(clip ? area.Common(InPixels(*clip)) : area);
}

void UiCanvas::Draw(const Matrix4& toRoot, float panelAlpha, const std::optional<Clip>& clip) {
  if (IsEmpty() || panelAlpha <= 0) return;
  Graphics& graphics = Graphics::Now();
  graphics.BeginDrawing();
  CardShapes::Drawing how{.view = ViewOf(toRoot), .target = TargetSize(), .alpha = panelAlpha, .clip = UiClip::Hard};
  Rect visible = Limits::Now();
  if (clip) {
    const Rect area = InPixels(*clip);
    how.clipArea = {area.min, area.max};
    how.clipSoft = glm::max(Vector4(clip->softLowerLeft, clip->softUpperRight) * pixelsPerUnit, 0.001f);
    const bool isHard = clip->softLowerLeft == Vector2(0) && clip->softUpperRight == Vector2(0);
    // A hard clip is a rectangle of target pixels and can be left to `visible`. A turned one
    // can't, so it is passed on as soft even without soft edges.
    if (!isHard || !how.view.IsUpright()) how.clip = UiClip::Soft;
    // A pixel is visible if its centre is.
    if (how.view.IsUpright()) {
      // An area from 10.5 to 20.5 covers pixels 10 to 19: the centre of pixel 10 lies on its lower
      // edge and counts, that of pixel 20 lies on the upper edge and doesn't.
      visible = visible.Common({glm::ceil(how.view.ToTarget(area.min) - 0.5f),  //
                                glm::ceil(how.view.ToTarget(area.max) - 0.5f)});
    }
  }
  if (visible.IsEmpty()) return;
  card.Draw(*shapes, how, visible);
}
