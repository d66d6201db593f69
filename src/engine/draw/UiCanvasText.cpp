/*
 * Turns a laid out text into glyph shapes, in up to three passes from back to front: shadow,
 * outline, letters. Each pass looks its glyphs up in the shared atlas, drawn with that pass's
 * outline and blur, and adds one shape for each that has pixels.
 */
#include "engine/draw/GlyphAtlas.h"
#include "engine/draw/TextLayout.h"
#include "engine/draw/UiCanvas.h"

void UiCanvas::AddText(const TextLayout& text, const Vector2& topLeft, const Color& tint) {
  const TextStyle& style = text.Style();
  if (style.shadowColor.a > 0) {
    AddGlyphs(text, topLeft + style.shadowOffset, {&style.shadowColor, tint, style.outline, style.shadowBlur});
  }
  if (style.outline > 0) AddGlyphs(text, topLeft, {&style.outlineColor, tint, style.outline, 0});
  AddGlyphs(text, topLeft, {nullptr, tint, 0, 0});
}

// Glyphs are drawn in the very size they are shown in, a quarter of a pixel apart sideways and on whole pixels upwards.
// Larger ones than this, and widgets that are being scaled, take the nearest drawn size and stretch it.
static constexpr float LargestDrawn = 300;

// Scaling moves through eight sizes per doubling, so the atlas is not filled with every size
// between: 20 becomes 2^(35/8), about 20.75.
static float DrawnSize(float size, bool changes) {
  if (changes) size = std::exp2(std::ceil(std::log2(size) * 8) / 8);
  return std::min(size, LargestDrawn);
}

void UiCanvas::AddGlyphs(const TextLayout& text, const Vector2& topLeft, const GlyphLook& look) {
  const float scale = glm::length(right);
  const float size = text.Style().size * scale;
  // Also keeps a size of 0 from reaching the division below.
  if (size < 0.5f) return;
  const float drawnSize = DrawnSize(size, std::abs(scale - pixelsPerUnit) > 0.001f);
  const float stretch = size / drawnSize;
  const bool exact = upright && stretch == 1;
  // Quarter steps limit the number of different drawings. Dividing by stretch makes up for the
  // shape being stretched later.
  const auto rounded = [](float pixels) { return std::round(pixels * 4) / 4; };
  FontFace::Drawing drawing{drawnSize, 0, rounded(look.outline * scale / stretch),
                            rounded(look.blur * scale / stretch)};

  for (const TextLayout::Glyph& glyph : text.Glyphs()) {
    Vector2 place = ToPanel(topLeft + glyph.place);
    if (exact) {
      // x = 10.6 gives 42 quarters, so whole 10 and shift 0.5. Flooring keeps the shift from 0 to
      // 0.75 left of zero too.
      const float quarters = std::floor(place.x * 4 + 0.5f);
      const float whole = std::floor(quarters / 4);
      drawing.shift = quarters / 4 - whole;
      place = {whole, std::floor(place.y + 0.5f)};
    }
    const GlyphAtlas::Entry& entry = GlyphAtlas::Shared().Find(*glyph.face, glyph.index, drawing);
    if (entry.width == 0) continue;
    Shape shape;
    shape.kind = Shape::Glyph;
    shape.right = right / scale;
    shape.up = up / scale;
    shape.half = Vector2(entry.width, entry.height) * 0.5f * stretch;
    // With left 1, top 10, size 8 by 12 and no stretch, the centre lies 5 right of the place and 4
    // above it.
    shape.center = place + shape.right * (float(entry.left) * stretch + shape.half.x) +
                   shape.up * (float(entry.top) * stretch - shape.half.y);
    shape.source = {Vector2(entry.x, entry.y + entry.height) / float(GlyphAtlas::Side),
                    Vector2(entry.x + entry.width, entry.y) / float(GlyphAtlas::Side)};
    shape.layer = std::uint8_t(entry.layer);
    Paint(shape, (look.color ? *look.color : glyph.color) * look.tint, {});
    Add(shape);
  }
}
