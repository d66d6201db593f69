#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/draw/Font.h"

// Text as characters, with the colour that marks gave each.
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
  float left, up;  // moved by this from its place
  int character;   // the first it stands for
  bool toLeft;     // of a script that runs to the left
};
std::vector<ShapedGlyph> Shape(const std::u32string& characters, const Font& font, bool joinLetters = true);
