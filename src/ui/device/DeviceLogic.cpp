/*
 * Answers questions about the current device from the loaded configuration. Name, offsets and
 * orientation go through CurrentDeviceDef, which looks the model up again at each call, so they
 * follow a configuration that is loaded later. Without a definition they are empty or static.
 */
#include "ui/device/DeviceLogic.h"

#include "engine/device/Device.h"
#include "engine/ui/Screen.h"

namespace DeviceLogic {
int GetAndroidApiLevel() { return Device::apiLevel; }

const DeviceDef* CurrentDeviceDef() {
  return DeviceConfig::Initialized() ? (*DeviceConfig::instance)->FindByDeviceModel(Device::Model()) : nullptr;
}
std::string CurrentDeviceName() { return CurrentDeviceDef() ? CurrentDeviceDef()->name : std::string(); }
std::optional<ScreenOffsets> Margins() { return CurrentDeviceDef() ? CurrentDeviceDef()->margins : std::nullopt; }
std::optional<ScreenOffsets> Safearea() { return CurrentDeviceDef() ? CurrentDeviceDef()->safearea : std::nullopt; }
ScreenOffsetsOrientation SafeareaOrientation() {
  return CurrentDeviceDef() ? CurrentDeviceDef()->safeareaOrientation : ScreenOffsetsOrientation::Static;
}

static bool IsScreenWide(const DeviceConfig& config) {
  // The minimum width itself is wide enough, but the ratio has to exceed its minimum.
  return config.forceWideRootEnabled && Screen::Width() >= config.forceWideRootMinScreenWidth &&
         float(Screen::Width()) / float(Screen::Height()) > config.forceWideRootMinAspectRatio;
}
bool ForceWideUIRoot() {
  if (!DeviceConfig::Initialized()) return false;
  // A device's own setting is enough, even when forceWideRootEnabled is off.
  return IsScreenWide(**DeviceConfig::instance) || (CurrentDeviceDef() && CurrentDeviceDef()->forceWideUIRoot);
}
}  // namespace DeviceLogic
