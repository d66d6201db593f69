/*
 * Keeps one configuration for the whole process and answers lookups in it. Add replaces it as a
 * whole, and the lookups read it through Vars, so they also work before the first Add, when they
 * search the default values.
 */
#include "core/config/MobileConfigRepository.h"

#include "engine/object/ProcessWide.h"

namespace MobileConfigRepository {
static ProcessWide<std::optional<MobileConfigVars>> loaded;

void Add(MobileConfigVars config) { *loaded = std::move(config); }
bool IsLoaded() { return loaded->has_value(); }
const MobileConfigVars& Vars() {
  // Lives until the program ends, so the returned reference stays valid even when nothing is
  // loaded.
  static const MobileConfigVars defaults;
  return *loaded ? **loaded : defaults;
}

const MobileConfig::Notification* GetNotficationById(std::string_view id) {
  for (const auto& notification : Vars().notifications) {
    // The result points into the current configuration, so use it before the next Add.
    if (notification.id == id) return &notification;
  }
  return nullptr;
}
std::string GetTrackingURLById(std::string_view id) {
  for (const auto& tracking : Vars().tracking) {
    if (tracking.id == id) return tracking.link;
  }
  return {};
}
// Compares the text exactly and takes the first match: a fee found in the third room gives 2.
int GetRiskPoolIndexByValue(std::string_view entryFee) {
  const auto& pools = Vars().softCurrency.poolDetails;
  const auto pool = std::find_if(pools.begin(), pools.end(), [&](const auto& one) { return one.entryFee == entryFee; });
  return pool == pools.end() ? -1 : int(pool - pools.begin());
}

}  // namespace MobileConfigRepository
