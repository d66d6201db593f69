#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/draw/Font.h"

// Text without its colour marks, and the colour of each character.
struct MarkedText {
  std::u32string characters;
  std::vector<Color> colors;
};
MarkedText ReadMarks(std::string_view text, const Color& color, bool marks);

// Characters turned into glyphs by the rules of their script, in reading order. Lengths are ems.
struct ShapedGlyph {
  const FontFace* face;
  std::uint32_t index;
  float advance;
  float left, up;  // offset from the pen position
  int character;   // index of the glyph's first character
  bool toLeft;     // belongs to a right-to-left script
};
std::vector<ShapedGlyph> Shape(const std::u32string& characters, const Font& font, bool joinLetters = true);
