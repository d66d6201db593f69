/*
 * Picks the views that get a button and puts them in button order. The results point into the
 * caller's views, so they are valid only as long as those stay in place.
 */
#include "play/world/minimap/CameraButtonRules.h"

#include <algorithm>
#include <array>
#include <map>

std::vector<const CoverageDef*> CameraButtonRules::GlamourCandidates(const CoverageDef* zoom,
                                                                     std::span<const CoverageDef> views, int maxCams) {
  std::vector<const CoverageDef*> candidates{zoom};
  for (const CoverageDef& view : views) {
    // The zoom entry counts even when it is null, as it is erased only afterwards. With maxCams 3,
    // there is room for three "Glamour" views either way.
    if (view.HasTag("Glamour") && int(candidates.size()) <= maxCams) candidates.push_back(&view);
  }
  std::erase(candidates, nullptr);
  return candidates;
}

std::vector<const CoverageDef*> CameraButtonRules::VelmoraCameras(std::span<const CoverageDef> views) {
  // A view with several colours counts only for the first one in this list.
  constexpr std::array<std::string_view, 4> singleColors{"green", "white", "orange", "blue"};
  std::vector<const CoverageDef*> cameras;
  std::map<std::string_view, const CoverageDef*> lastOfColor;
  for (const CoverageDef& view : views) {
    const auto color = std::ranges::find_if(singleColors, [&](std::string_view tag) { return view.HasTag(tag); });
    if (color != singleColors.end()) {
      // Overwrites the earlier view, so the last of a colour wins. A view tagged both green and
      // yellow counts as green.
      lastOfColor[*color] = &view;
    } else if (view.HasTag("yellow")) {
      cameras.push_back(&view);
    }
  }
  for (const std::string_view color : {"green", "orange", "blue", "white"}) {
    if (lastOfColor.contains(color)) cameras.push_back(lastOfColor[color]);
  }
  return cameras;
}
