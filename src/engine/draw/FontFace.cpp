/*
 * Opens a font file both with FreeType, for metrics and outlines, and with HarfBuzz, for shaping,
 * and renders single glyphs into 8-bit coverage. Draw takes a glyph through a fixed order of
 * steps: load, shift, optional outline, rendering, optional blur. If loading or rendering fails,
 * the coverage stays empty.
 */
#include "engine/draw/FontFace.h"

#include <cstdlib>
#include <filesystem>
#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

std::string FindFontFile(std::string_view file) {
  std::vector<std::filesystem::path> folders{"/usr/share/fonts", "/usr/local/share/fonts"};
  if (const char* home = std::getenv("HOME")) folders.push_back(std::filesystem::path(home) / ".local/share/fonts");
  // The first hit wins, so system folders go before the user's own. With the error code, an
  // unreadable folder counts as a miss and doesn't throw.
  for (const auto& folder : folders) {
    std::error_code error;
    if (const auto path = folder / file; std::filesystem::is_regular_file(path, error)) return path.string();
  }
  return {};
}

// Shared with the faces, so that FreeType ends after the last of them.
static std::shared_ptr<FT_LibraryRec_> Library() {
  static const std::shared_ptr<FT_LibraryRec_> library = [] {
    FT_Library made = nullptr;
    if (FT_Init_FreeType(&made) != 0) throw std::runtime_error("FreeType doesn't start");
    return std::shared_ptr<FT_LibraryRec_>(made, FT_Done_FreeType);
  }();
  return library;
}

static int faces = 0;

FontFace::FontFace(const std::string& path) : id(++faces), library(Library()) {
  if (FT_New_Face(library.get(), path.c_str(), 0, &face) != 0) throw std::runtime_error("not a font: " + path);
  if (!FT_IS_SCALABLE(face)) {
    // A destructor doesn't run for an object whose constructor throws, so the face is closed here.
    FT_Done_Face(face);
    throw std::runtime_error("a font without outlines: " + path);
  }
  unitsPerEm = face->units_per_EM;
  // These are shares of the font size: an ascender of 970 with 1000 units per em gives 0.97.
  // FreeType's descender is negative below the baseline, so its sign is turned.
  ascent = float(face->ascender) / float(unitsPerEm);
  descent = float(-face->descender) / float(unitsPerEm);
  lineHeight = float(face->height) / float(unitsPerEm);

  hb_blob_t* blob = hb_blob_create_from_file(path.c_str());
  hb_face_t* tables = hb_face_create(blob, 0);
  // HarfBuzz counts references: the font keeps the tables alive, and they keep the blob, so both
  // can be released here.
  hb_blob_destroy(blob);
  shaping = hb_font_create(tables);
  hb_face_destroy(tables);
  // Makes shaping answer in font units; divide by unitsPerEm and multiply by the size to get
  // pixels.
  hb_font_set_scale(shaping, unitsPerEm, unitsPerEm);
}
FontFace::~FontFace() {
  hb_font_destroy(shaping);
  // The library is a member, so it is let go only after this has closed the face.
  FT_Done_Face(face);
}

std::uint32_t FontFace::GlyphOf(char32_t character) const { return FT_Get_Char_Index(face, character); }

char32_t FontFace::CharacterNamed(std::string_view glyphName) const {
  const FT_UInt wanted = FT_Get_Name_Index(face, std::string(glyphName).c_str());
  // Index 0 is the glyph for missing characters, so it means that the name is unknown.
  if (wanted == 0) return 0;
  FT_UInt glyph = 0;
  // The character map leads only from characters to glyphs, so it is searched from the start. The
  // glyph becomes 0 at its end.
  for (FT_ULong character = FT_Get_First_Char(face, &glyph); glyph != 0;
       character = FT_Get_Next_Char(face, character, &glyph)) {
    if (glyph == wanted) return char32_t(character);
  }
  return 0;
}

// Three passes of a box filter approximate a Gaussian whose deviation is half of `blur`, like the shadows of boxes.
static void Blur(FontFace::Coverage& coverage, float blur) {
  // A blur of 8 gives a reach of 4, hence boxes of 9 pixels. Three passes spread by 12 pixels,
  // which is the margin added on every side.
  const int reach = std::max(1, int(std::lround(blur / 2 - 0.4f)));
  const int margin = reach * 3;
  const int width = coverage.width + 2 * margin, height = coverage.height + 2 * margin;
  std::vector<std::uint8_t> pixels(std::size_t(width) * std::size_t(height)), line;
  for (int y = 0; y < coverage.height; ++y) {
    std::copy_n(coverage.pixels.begin() + std::ptrdiff_t(y) * coverage.width, coverage.width,
                pixels.begin() + std::ptrdiff_t(y + margin) * width + margin);
  }
  // Smooths one row (step 1) or one column (step width) in place. Each pass reads from a copy,
  // because the pixels are overwritten as it goes.
  const auto smooth = [&](int start, int step, int count) {
    line.resize(std::size_t(count));
    for (int pass = 0; pass < 3; ++pass) {
      for (int i = 0; i < count; ++i) line[std::size_t(i)] = pixels[std::size_t(start + i * step)];
      int sum = 0;
      // A running sum makes the cost independent of the reach: each pixel adds the one entering
      // the box and then drops the one leaving it. Places beyond the ends count as 0.
      for (int i = 0; i < std::min(reach, count); ++i) sum += line[std::size_t(i)];
      for (int i = 0; i < count; ++i) {
        if (i + reach < count) sum += line[std::size_t(i + reach)];
        // Adding half of the divisor rounds to nearest: with a reach of 4, a sum of 14 gives 18 /
        // 9 = 2.
        pixels[std::size_t(start + i * step)] = std::uint8_t((sum + reach) / (2 * reach + 1));
        if (i - reach >= 0) sum -= line[std::size_t(i - reach)];
      }
    }
  };
  for (int y = 0; y < height; ++y) smooth(y * width, 1, width);
  for (int x = 0; x < width; ++x) smooth(x, width, height);
  // `top` counts upwards from the baseline, so the margin raises it while it lowers `left`.
  coverage = {width, height, coverage.left - margin, coverage.top + margin, std::move(pixels)};
}

FontFace::Coverage FontFace::Draw(std::uint32_t glyph, const Drawing& drawing) const {
  Coverage coverage;
  // FreeType counts in 64ths of a point, and at 72 dpi a point is a pixel. This changes the face
  // although the method is const, so one face must not draw on two threads at once.
  FT_Set_Char_Size(face, 0, FT_F26Dot6(std::lround(drawing.size * 64)), 72, 72);
  // Hints only vertically: horizontal strokes become crisp, and widths stay exact.
  if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0) return coverage;
  // Moving the outline before rendering places a glyph between pixels: a shift of 0.25 is 16
  // units.
  FT_Outline_Translate(&face->glyph->outline, std::lround(drawing.shift * 64), 0);
  FT_Glyph drawn = nullptr;
  if (FT_Get_Glyph(face->glyph, &drawn) != 0) return coverage;
  if (drawing.outline > 0) {
    FT_Stroker stroker = nullptr;
    FT_Stroker_New(library.get(), &stroker);
    FT_Stroker_Set(stroker, std::lround(drawing.outline * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    // Keeps only the outer border, which gives the whole letter grown by the outline's width, not
    // a hollow ring. The last argument frees the glyph that is replaced.
    FT_Glyph_StrokeBorder(&drawn, stroker, false, true);
    FT_Stroker_Done(stroker);
  }
  // On success `drawn` becomes the bitmap and the outline is freed; on failure it stays the
  // outline. Either way one FT_Done_Glyph below is right.
  if (FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, nullptr, true) == 0) {
    const auto* bitmap = reinterpret_cast<FT_BitmapGlyph>(drawn);
    coverage.width = int(bitmap->bitmap.width);
    coverage.height = int(bitmap->bitmap.rows);
    coverage.left = bitmap->left;
    coverage.top = bitmap->top;
    for (int y = 0; y < coverage.height; ++y) {
      // The pitch may exceed the width, so rows are copied one by one to pack them without gaps.
      const auto* row = bitmap->bitmap.buffer + std::ptrdiff_t(y) * bitmap->bitmap.pitch;
      coverage.pixels.insert(coverage.pixels.end(), row, row + coverage.width);
    }
  }
  FT_Done_Glyph(drawn);
  if (drawing.blur > 0 && coverage.width > 0) Blur(coverage, drawing.blur);
  return coverage;
}
