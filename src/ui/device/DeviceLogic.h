#pragma once
#include "engine/device/Device.h"
#include "ui/device/DeviceConfig.h"

// The kind of this build, and the data of the device's screen.
namespace DeviceLogic {
inline bool IsDesktopBuild() { return Device::IsDesktop(); }
inline bool IsMobileBuild() { return !IsDesktopBuild(); }
constexpr bool IsSteamBuild() { return false; }
int GetAndroidApiLevel();
template <class T>
const T& DeviceEntryPrefab(const T& mobile, const T& desktop) {  // the one for this kind of build
  return IsMobileBuild() ? mobile : desktop;
}

// Null or empty until the device configuration is loaded.
const DeviceDef* CurrentDeviceDef();
std::string CurrentDeviceName();
std::optional<ScreenOffsets> Margins();
std::optional<ScreenOffsets> Safearea();
ScreenOffsetsOrientation SafeareaOrientation();

bool ForceWideUIRoot();  // whether panels of the fixed-size root go to the base-width one; depends on the screen size
}  // namespace DeviceLogic
