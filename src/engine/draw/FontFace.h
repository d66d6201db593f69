#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct hb_font_t;

// One font file, drawn by FreeType. Lengths are in ems unless they say pixels.
class FontFace final {
 public:
  explicit FontFace(const std::string& path);
  ~FontFace();
  FontFace(const FontFace&) = delete;
  FontFace& operator=(const FontFace&) = delete;

  bool Has(char32_t character) const { return GlyphOf(character) != 0; }
  std::uint32_t GlyphOf(char32_t character) const;
  char32_t CharacterNamed(std::string_view glyphName) const;  // 0: there is none

  float Ascent() const { return ascent; }
  float Descent() const { return descent; }  // below the baseline, positive
  float LineHeight() const { return lineHeight; }
  hb_font_t* ForShaping() const { return shaping; }  // scaled to `UnitsPerEm` units per em
  int UnitsPerEm() const { return unitsPerEm; }

  // A glyph's coverage: 0 to 255 per pixel, in rows from the top.
  struct Coverage {
    int width = 0, height = 0;
    int left = 0, top = 0;  // offset of the upper left corner from the pen position on the baseline, y up
    std::vector<std::uint8_t> pixels;
  };
  struct Drawing {
    float size = 0;     // pixels per em
    float shift = 0;    // to the right, less than a pixel
    float outline = 0;  // pixels added on every side
    float blur = 0;     // pixels over which the edge spreads
  };
  Coverage Draw(std::uint32_t glyph, const Drawing& drawing) const;

  const int id;  // unique

 private:
  const std::shared_ptr<FT_LibraryRec_> library;
  FT_FaceRec_* face = nullptr;
  hb_font_t* shaping = nullptr;
  int unitsPerEm = 1000;
  float ascent = 1, descent = 0, lineHeight = 1;
};

// The path of an installed font. `file` is relative to the font folders, such as "opentype/sora/Sora-Bold.otf".
std::string FindFontFile(std::string_view file);  // empty: it isn't installed
