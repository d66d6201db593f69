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
  float lineHeight = 0;  // from line to line; 0: as the font has it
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
  // When it is still too long: the type gets smaller, down to `leastSize`, then it is cut; it is cut at once, and ends
  // in "…"; or it is shown whole.
  enum class Fit { Shrink, Cut, Grow } fit = Fit::Grow;
  float leastSize = 18;
};

// Text broken into lines, each glyph in its place. (0, 0) is the upper left corner, y goes up, so all of it lies below.
class TextLayout final {
 public:
  TextLayout() = default;
  TextLayout(std::string_view text, const TextStyle& style, const TextRoom& room = {});

  struct Glyph {
    const FontFace* face;
    std::uint32_t index;
    Vector2 place;  // on the line
    float advance;
    int character;  // the first it stands for
    Color color;
  };
  const std::vector<Glyph>& Glyphs() const { return glyphs; }
  const TextStyle& Style() const { return style; }  // with the size it was set in

  const std::string& Shown() const { return shown; }  // wrapped and cut, without marks
  Vector2 Size() const { return size; }               // as printed
  int LineCount() const { return int(lines.size()); }
  bool IsCut() const { return cut; }  // some of it isn't shown

  // For text that is edited: characters are counted without marks.
  Vector2 CaretAt(int character) const;         // the top of it
  int CharacterAt(const Vector2& point) const;  // the place between characters that is nearest

 private:
  struct Line {
    int first = 0, end = 0;  // glyphs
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
