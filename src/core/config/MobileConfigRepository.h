#pragma once
#include <string_view>

#include "core/config/MobileConfigVars.h"

// Holds the mobile configuration. Readers keep no copies: a later download replaces it as a whole.
namespace MobileConfigRepository {
void Add(MobileConfigVars config);
bool IsLoaded();
const MobileConfigVars& Vars();  // with every default until the first download

const MobileConfig::Notification* GetNotficationById(std::string_view id);
std::string GetTrackingURLById(std::string_view id);     // empty: messages go without a link
int GetRiskPoolIndexByValue(std::string_view entryFee);  // the coin room with that stake; -1: none
}  // namespace MobileConfigRepository
