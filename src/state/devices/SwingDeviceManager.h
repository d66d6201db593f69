#pragma once
#include "core/NotBuilt.h"
#include "core/terms/SwingDeviceType.h"
#include "engine/object/ProcessWide.h"

// The swing device in use.
namespace SwingDeviceManager {
inline ProcessWide<SwingDeviceType> selectedDevice;

inline void Init() { NotBuilt("devices: launch monitors and swing sensors"); }
inline SwingDeviceType swingDeviceMode() { return *selectedDevice; }
inline bool IsDeviceMode() { return swingDeviceMode() != SwingDeviceType::None; }
inline bool IsSkyTrakMode() { return swingDeviceMode() == SwingDeviceType::SkyTrak; }
inline bool IsPhigolfMode() { return swingDeviceMode() == SwingDeviceType::Phigolf; }
inline void SelectDevice(SwingDeviceType device) {
  if (device == SwingDeviceType::None) {
    *selectedDevice = device;
  } else {
    NotBuilt("devices: choosing one");
  }
}
inline bool isDeviceReady() { return false; }
inline void SimulateConnection(bool /*enable*/) { NotBuilt("devices: playing as if one was there"); }
}  // namespace SwingDeviceManager
