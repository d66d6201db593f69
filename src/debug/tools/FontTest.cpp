/*
 * Shows a label's text through a distance field shader, to judge that way of drawing letters.
 * Write draws the text large, DistancesOf shrinks it to a field of distances, and Started puts the
 * result on the widget at six times its size.
 */
#include "debug/tools/FontTest.h"

#include "engine/draw/Material.h"
#include "engine/draw/Picture.h"
#include "engine/draw/TextShaper.h"
#include "engine/draw/Texture.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"

PANEL(CreateFontTest, FontTest, "Tools/FontTest", BaseWidth)

static Picture Write(const std::string& text, float size, int margin) {
  const Font& font = Font::Named("Sora Bold");
  const auto glyphs = Shape(ReadMarks(text, colors::White, false).characters, font);
  float length = 0;
  // The picture's width is needed before anything is drawn, so the advances are added up first.
  for (const ShapedGlyph& glyph : glyphs) length += glyph.advance * size;
  Picture picture(int(length) + 2 * margin, int(size) + 2 * margin);
  float x = float(margin);
  const int line = int(0.9F * size) + margin;
  for (const ShapedGlyph& glyph : glyphs) {
    const auto drawn = glyph.face->Draw(glyph.index, {.size = size});
    for (int i = 0; i < drawn.width * drawn.height; ++i) {
      const int column = int(x) + drawn.left + i % drawn.width, row = line - drawn.top + i / drawn.width;
      // Pixels become either set or empty, because the distance search needs a sharp edge.
      if (drawn.pixels[std::size_t(i)] > 127) picture.Set(column, row, colors::White);
    }
    x += glyph.advance * size;
  }
  return picture;
}

// Creates a distance field from a larger rendering: alpha is the distance to the nearest edge of a letter, 0.5 on the
// edge.
static Picture DistancesOf(const std::string& text) {
  constexpr int scale = 8, reach = 3 * scale;
  const Picture written = Write(text, 24 * scale, reach);
  Picture distances(written.Width() / scale, written.Height() / scale);
  for (int y = 0; y < distances.Height(); ++y) {
    for (int x = 0; x < distances.Width(); ++x) {
      // Samples the middle of each 8 by 8 block, so x = 2 reads column 20.
      const int column = x * scale + scale / 2, row = y * scale + scale / 2;
      const bool isInside = written.At(column, row).a > 0;
      // Starting at the reach caps the distance, also for the corners of the square that is
      // searched.
      float nearest = reach;
      for (int dy = -reach; dy <= reach; ++dy) {
        for (int dx = -reach; dx <= reach; ++dx) {
          if ((written.At(column + dx, row + dy).a > 0) == isInside) continue;
          nearest = std::min(nearest, std::hypot(float(dx), float(dy)));
        }
      }
      // With a reach of 24, a point 12 pixels inside a letter gets 0.5 + 12 / 48 = 0.75, and one
      // 24 or more outside gets 0.
      distances.Set(x, y, {1, 1, 1, 0.5F + (isInside ? nearest : -nearest) / (2 * reach)});
    }
  }
  return distances;
}

void FontTest::Started() {
  const auto picture = New<Texture>(DistancesOf(label->Text()));
  letters->SetTexture(picture);
  letters->SetMaterial(New<Material>("Custom/DistanceFieldFontShader"));
  letters->SetSize(picture->Width() * 6, picture->Height() * 6);
}
