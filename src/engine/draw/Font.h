#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/FontFace.h"

// What text is set in: a face, and others for the characters it lacks.
class Font final {
 public:
  // "Sora SemiBold", "Sora Bold", "Inter Medium", "Inter SemiBold", "Inter Bold", "Icons". Throws for another name, and
  // when the font isn't installed.
  static const Font& Named(std::string_view name);
  static bool IsKnown(std::string_view name);

  const FontFace& Face() const { return *face; }
  const FontFace& FaceFor(char32_t character) const;  // the first that has it, else its own

  // An icon by its name, "arrow-left", as text in the font "Icons"; empty: there is none.
  static const std::string& Icon(std::string_view name);

 private:
  explicit Font(const FontFace& face, bool bold) : face(&face), bold(bold) {}
  const FontFace* face;
  const bool bold;
};
