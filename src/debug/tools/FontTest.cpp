#include "debug/tools/FontTest.h"

#include "engine/draw/Material.h"
#include "engine/draw/TextShaper.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"

PANEL(CreateFontTest, FontTest, "Tools/FontTest", BaseWidth)

// An outline that fades as far to both sides as the blur reaches.
static Picture DistancesOf(const std::string& text) {
  constexpr float size = 40, blur = 5;
  const Font& font = Font::Named("Sora Bold");
  const auto glyphs = Shape(ReadMarks(text, colors::White, false).characters, font);
  float length = 0;
  for (const ShapedGlyph& glyph : glyphs) length += glyph.advance * size;
  Picture picture(int(length + 4 * blur), int(1.6F * size));
  float x = 2 * blur;
  const int line = int(1.1F * size);
  for (const ShapedGlyph& glyph : glyphs) {
    const auto drawn = glyph.face->Draw(glyph.index, {.size = size, .blur = blur});
    for (int i = 0; i < drawn.width * drawn.height; ++i) {
      const int column = int(x) + drawn.left + i % drawn.width, row = line - drawn.top + i / drawn.width;
      if (column < 0 || row < 0 || column >= picture.Width() || row >= picture.Height()) continue;
      const float inside = std::max(float(drawn.pixels[std::size_t(i)]) / 255, picture.At(column, row).a);
      picture.Set(column, row, {1, 1, 1, inside});
    }
    x += glyph.advance * size;
  }
  return picture;
}

void FontTest::Started() {
  const auto picture = New<Texture>(DistancesOf(label->Text()));
  letters->SetTexture(picture);
  letters->SetMaterial(New<Material>("Custom/DistanceFieldFontShader"));
  letters->SetSize(picture->Width() * 4, picture->Height() * 4);
}
