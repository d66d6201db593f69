#pragma once
#include <string>

// How often adverts come between screens. The views and skips of each limit belong to the device, whoever plays on it.
namespace AdViewLimitLogic {
void Init();  // It listens to the debug commands "adlimit reset" and "adlimit dump".

bool ShouldShowAd(const std::string& limitId);  // It changes nothing: the caller books the outcome.
void MarkAdShown(const std::string& limitId);
void MarkAdSkipped(const std::string& limitId);
}  // namespace AdViewLimitLogic
