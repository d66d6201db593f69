#pragma once
#include <span>
#include <vector>

#include "play/world/CoverageDef.h"

// Which views get a numbered button, in the order of the buttons.
namespace CameraButtonRules {

// The zoom view and the views tagged "Glamour": up to one more than `maxCams`, as a spare for a camera that the map has
// no room for.
std::vector<const CoverageDef*> GlamourCandidates(const CoverageDef* zoom, std::span<const CoverageDef> views,
                                                  int maxCams);

// In a venue: all views of yellow targets, then the last one of each other colour.
std::vector<const CoverageDef*> VelmoraCameras(std::span<const CoverageDef> views);

}  // namespace CameraButtonRules
