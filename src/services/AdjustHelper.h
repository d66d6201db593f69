#pragma once
#include <string>

// The way to the attribution service, which learns of a few milestones once the player's consent is known.
namespace AdjustHelper {
void Init();
void TrackEvent(const std::string& name);
}  // namespace AdjustHelper
