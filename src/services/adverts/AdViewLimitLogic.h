#pragma once
#include <string>

// Limits how often adverts are shown between screens. Views and skips are stored per device, not per player.
namespace AdViewLimitLogic {
void Init();  // handles the debug commands "adlimit reset" and "adlimit dump"

bool ShouldShowAd(const std::string& limitId);  // changes nothing: callers report the outcome with the next functions
void MarkAdShown(const std::string& limitId);
void MarkAdSkipped(const std::string& limitId);
}  // namespace AdViewLimitLogic
