/*
 * Keeps track of the parts of a picture that need drawing, as a handful of rectangles. `Add`
 * rounds an area out to whole pixels, clips it and merges it with others; `Rest` cuts the kept
 * areas out of the picture. Both rely on the areas being disjoint.
 */
#include "engine/draw/PixelAreas.h"

#include <algorithm>

// The pixels that are drawn needlessly if two areas are joined.
static float WasteOf(const Rect& one, const Rect& other) {
  // Negative when they overlap, so such pairs are joined first. Two 10 x 10 areas side by side
  // waste 200 - 100 - 100 = 0.
  return CountPixels(one.Joined(other)) - CountPixels(one) - CountPixels(other);
}

void PixelAreas::Add(const Rect& area) {
  constexpr std::size_t most = 5;
  constexpr float worthAPass = 5000;  // wasted pixels that are worth a drawing pass
  Rect added = Rect{glm::floor(area.min), glm::ceil(area.max)}.Common(picture);
  if (added.IsEmpty()) return;
  // A joined area may touch further ones, so the search starts again with the larger area. Each
  // round removes one, so it ends.
  while (true) {
    const auto nearest = std::ranges::min_element(areas, {}, [&](const Rect& one) { return WasteOf(one, added); });
    const bool joins = nearest != areas.end() && (WasteOf(*nearest, added) < worthAPass || areas.size() == most);
    const auto touched =
        joins ? nearest : std::ranges::find_if(areas, [&](const Rect& one) { return one.Overlaps(added); });
    if (touched == areas.end()) break;
    added = added.Joined(*touched);
    areas.erase(touched);
  }
  areas.push_back(added);
}

std::vector<Rect> PixelAreas::Rest() const {
  std::vector<Rect> rest{picture};
  for (const Rect& area : areas) {
    std::vector<Rect> around;
    for (const Rect& strip : rest) {
      const Rect cut = strip.Common(area);
      if (cut.IsEmpty()) {
        around.push_back(strip);
        continue;
      }
      // Full-width strips below and above the cut, then its left and right at the cut's height
      // only, so no pixel appears twice.
      for (const Rect& side : {Rect{strip.min, {strip.max.x, cut.min.y}}, Rect{{strip.min.x, cut.max.y}, strip.max},
                               Rect{{strip.min.x, cut.min.y}, {cut.min.x, cut.max.y}},
                               Rect{{cut.max.x, cut.min.y}, {strip.max.x, cut.max.y}}}) {
        if (!side.IsEmpty()) around.push_back(side);
      }
    }
    rest = std::move(around);
  }
  return rest;
}
