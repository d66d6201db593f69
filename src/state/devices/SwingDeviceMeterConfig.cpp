/*
 * Loads the packaged record on the first call of Instance and returns that same record afterwards;
 * the power curve is its only element.
 */
#include "state/devices/SwingDeviceMeterConfig.h"

#include "engine/files/PackagedRecord.h"
#include "engine/object/ProcessWide.h"

void SwingDeviceMeterConfig::Fields(XmlFields& f) { f.Element("powerCurve", powerCurve); }

const SwingDeviceMeterConfig& SwingDeviceMeterConfig::Instance() {
  static ProcessWide<std::optional<SwingDeviceMeterConfig>> instance;
  if (!*instance) *instance = Resources::GetRecord<SwingDeviceMeterConfig>("Config/swingDeviceMeterConfig");
  return **instance;
}
