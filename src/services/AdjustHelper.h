#pragma once
#include <string>

// Reports a few milestones to the attribution service, once the player's consent is known.
namespace AdjustHelper {
void Init();
void TrackEvent(const std::string& name);
}  // namespace AdjustHelper
