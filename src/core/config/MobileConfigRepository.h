#pragma once
#include <string_view>

#include "core/config/MobileConfigVars.h"

// The mobile configuration. Each download replaces the whole object, so don't keep references into it.
namespace MobileConfigRepository {
void Add(MobileConfigVars config);
bool IsLoaded();
const MobileConfigVars& Vars();  // default values until the first download

const MobileConfig::Notification* GetNotficationById(std::string_view id);
std::string GetTrackingURLById(std::string_view id);     // empty: messages go without a link
int GetRiskPoolIndexByValue(std::string_view entryFee);  // index of the room with that stake, or -1
}  // namespace MobileConfigRepository
