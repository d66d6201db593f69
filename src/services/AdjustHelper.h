#pragma once
#include <string>

// The way to the attribution service, which learns of a few milestones.
namespace AdjustHelper {
void Init();
void TrackEvent(const std::string& name);
}  // namespace AdjustHelper
