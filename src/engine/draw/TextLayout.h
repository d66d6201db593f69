#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"

class Font;
class FontFace;
struct ShapedGlyph;

// How text looks. Lengths are units.
struct TextStyle {
  const Font* font = nullptr;  // "Inter Medium" when absent
  float size = 22;
  float lineHeight = 0;  // distance between lines; 0: the font's own
  float letterSpacing = 0;
  Color color;
  float outline = 0;
  Color outlineColor;
  Vector2 shadowOffset{0, 0};  // y up
  float shadowBlur = 0;
  Color shadowColor = colors::None;  // clear: no shadow
  bool marks = false;                // "[RRGGBB]" colours what follows, up to the next mark
};

// The room that text has. 0: no limit.
struct TextRoom {
  float width = 0, height = 0;
  int lines = 0;
  enum class Align { Left, Center, Right } align = Align::Left;
  // For text that is too long. Shrink: the type gets smaller, down to `leastSize`, before the text is cut. Cut: the
  // text ends in "…". Grow: all of it is shown.
  enum class Fit { Shrink, Cut, Grow } fit = Fit::Grow;
  float leastSize = 18;
};

// Text broken into lines of placed glyphs. (0, 0) is the upper left corner and y goes up, so all text has negative y.
class TextLayout final {
 public:
  TextLayout() = default;
  TextLayout(std::string_view text, const TextStyle& style, const TextRoom& room = {});

  struct Glyph {
    const FontFace* face;
    std::uint32_t index;
    Vector2 place;  // on the baseline
    float advance;
    int character;  // index of the glyph's first character
    Color color;
  };
  const std::vector<Glyph>& Glyphs() const { return glyphs; }
  const TextStyle& Style() const { return style; }  // with the font size that was used

  const std::string& Shown() const { return shown; }  // wrapped and cut, without marks
  Vector2 Size() const { return size; }               // width of the longest line, total height
  int LineCount() const { return int(lines.size()); }
  bool IsCut() const { return cut; }  // part of the text isn't shown

  // For text fields. Character indices don't count marks.
  Vector2 CaretAt(int character) const;         // top of the caret
  int CharacterAt(const Vector2& point) const;  // index of the nearest caret position

 private:
  struct Line {
    int first = 0, end = 0;  // indices of glyphs
    int character = 0, endCharacter = 0;
    float left = 0, width = 0;
  };
  struct Source;
  void Break(const Source& source, const TextRoom& room);
  void Place(const Source& source, const TextRoom& room);
  void Shorten(Line& line, std::vector<ShapedGlyph>& row, float room) const;
  float LineHeight() const;

  TextStyle style;
  std::vector<Glyph> glyphs;
  std::vector<Line> lines;
  std::string shown;
  Vector2 size{0, 0};
  bool cut = false, brokeWord = false;
};
