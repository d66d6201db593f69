#pragma once
#include "engine/draw/Picture.h"
#include "engine/draw/Rect.h"

// Arranges pictures side by side in one square, and shrinks all of them if they don't fit.
class PictureAtlas {
 public:
  PictureAtlas(const std::vector<Picture>& pictures, int side);

  Rect PlaceOf(std::size_t index) const;                      // texture coordinates, 0 to 1, y up
  Picture Paint(const std::vector<Picture>& pictures) const;  // each stretched to its place

 private:
  struct Box {
    int x = 0, y = 0, width = 0, height = 0;
  };
  bool Arrange(const std::vector<Picture>& pictures, float scale);

  const int side;
  std::vector<Box> boxes;
};
