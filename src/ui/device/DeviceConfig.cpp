/*
 * Ties the layout data of devices to the names of its XML attributes and elements, and finds the
 * definition for a device model. Each struct names its own fields, so a device definition leaves
 * its resolution and offsets to the nested structs.
 */
#include "ui/device/DeviceConfig.h"

#include "engine/data/Text.h"

void DeviceConfig::Fields(XmlFields& f) {
  f.Attribute("forceWideRootEnabled", forceWideRootEnabled);
  f.Attribute("forceWideRootMinAspectRatio", forceWideRootMinAspectRatio);
  f.Attribute("forceWideRootMinScreenWidth", forceWideRootMinScreenWidth);
  f.List("deviceDefs", "deviceDef", deviceDefs);
  f.Element("defaultDeviceDef", defaultDeviceDef);
}
void DeviceDef::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Element("resolution", screenResolution);
  f.Element("margins", margins);
  f.Element("safearea", safearea);
  f.Attribute("safeareaOrientation", safeareaOrientation);
  f.List("deviceModels", "deviceModel", deviceModels);
  f.Attribute("forceWideUIRoot", forceWideUIRoot);
}
void ScreenResolution::Fields(XmlFields& f) {
  f.Attribute("width", width);
  f.Attribute("height", height);
}
void ScreenOffsets::Fields(XmlFields& f) {
  f.Attribute("left", left);
  f.Attribute("right", right);
  f.Attribute("top", top);
  f.Attribute("bottom", bottom);
}

bool DeviceDef::IncludesDeviceModel(const std::string& model) const {
  // The entries are parts of a model's name: "abc1" also matches "ABC12". An empty list matches
  // nothing.
  return std::any_of(deviceModels.begin(), deviceModels.end(),
                     [&](const std::string& part) { return ContainsIgnoringCase(model, part); });
}
const DeviceDef* DeviceConfig::FindByDeviceModel(const std::string& model) const {
  // The first match wins, so a narrower entry has to stand before a broader one. The pointer leads
  // into this configuration and lives no longer than it.
  for (const DeviceDef& def : deviceDefs) {
    if (def.IncludesDeviceModel(model)) return &def;
  }
  return defaultDeviceDef ? &*defaultDeviceDef : nullptr;
}
