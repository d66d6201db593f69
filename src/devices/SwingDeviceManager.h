/*
 * Reports that no swing device is in use: the mode is fixed to None, and requests to set up,
 * select or simulate one go to NotBuilt.
 */
#pragma once
#include "core/NotBuilt.h"
#include "devices/SwingDeviceType.h"

// The swing device in use.
namespace SwingDeviceManager {
inline void Init() { NotBuilt("swing devices"); }
inline SwingDeviceType swingDeviceMode() { return SwingDeviceType::None; }
// Follows from swingDeviceMode, so it is false here.
inline bool IsDeviceMode() { return swingDeviceMode() != SwingDeviceType::None; }
inline void SelectDevice(SwingDeviceType /*device*/) { NotBuilt("swing devices"); }
inline bool isDeviceReady() { return false; }
inline void SimulateConnection(bool /*enable*/) { NotBuilt("swing devices that aren't there"); }
}  // namespace SwingDeviceManager
