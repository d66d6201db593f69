#pragma once
#include <vector>

#include "engine/draw/Rect.h"

inline float CountPixels(const Rect& area) { return area.Width() * area.Height(); }

// Areas of a picture, in whole pixels. They never overlap, and are few because each costs a drawing pass.
class PixelAreas final {
 public:
  explicit PixelAreas(const Rect& picture) : picture(picture) {}

  void Add(const Rect& area);
  void AddAll() { areas = {picture}; }
  const std::vector<Rect>& All() const { return areas; }
  bool IsEmpty() const { return areas.empty(); }
  std::vector<Rect> Rest() const;  // the rest of the picture, in strips

 private:
  const Rect picture;
  std::vector<Rect> areas;
};
