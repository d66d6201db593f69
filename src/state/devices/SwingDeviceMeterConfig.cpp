#include "state/devices/SwingDeviceMeterConfig.h"

#include "engine/data/XmlFields.h"
#include "engine/files/Resources.h"
#include "engine/object/ProcessWide.h"

void SwingDeviceMeterConfig::Fields(XmlFields& f) { f.Element("powerCurve", powerCurve); }

const SwingDeviceMeterConfig& SwingDeviceMeterConfig::Instance() {
  static ProcessWide<std::optional<SwingDeviceMeterConfig>> instance;
  if (!*instance) {
    const auto file = Resources::FindText("Config/swingDeviceMeterConfig");
    if (!file) throw std::runtime_error("The client is not complete: Config/swingDeviceMeterConfig");
    *instance = ParseXml<SwingDeviceMeterConfig>(*file);
  }
  return **instance;
}
