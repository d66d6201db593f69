#pragma once
#include <vector>

#include "engine/draw/Rect.h"

inline float CountPixels(const Rect& area) { return area.Width() * area.Height(); }

// Parts of a picture, in whole pixels. They never overlap, and are few, since each of them costs a pass of drawing.
class PixelAreas final {
 public:
  explicit PixelAreas(const Rect& picture) : picture(picture) {}

  void Add(const Rect& area);
  void AddAll() { areas = {picture}; }
  const std::vector<Rect>& All() const { return areas; }
  bool IsEmpty() const { return areas.empty(); }
  std::vector<Rect> Rest() const;  // of the picture, in strips

 private:
  const Rect picture;
  std::vector<Rect> areas;
};
