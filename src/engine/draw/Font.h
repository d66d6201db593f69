#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/FontFace.h"

// A font face, with fallbacks for the characters that it lacks.
class Font final {
 public:
  // "Sora SemiBold", "Sora Bold", "Inter Medium", "Inter SemiBold", "Inter Bold", "Icons". Throws for another name, and
  // when the font isn't installed.
  static const Font& Named(std::string_view name);
  static bool IsKnown(std::string_view name);

  const FontFace& Face() const { return *face; }
  const FontFace& FaceFor(char32_t character) const;  // the first face that has the character, else the font's own

  // Returns an icon such as "arrow-left" as text for the font "Icons"; empty if there is none.
  static const std::string& Icon(std::string_view name);

 private:
  explicit Font(const FontFace& face, bool bold) : face(&face), bold(bold) {}
  const FontFace* face;
  const bool bold;
};
