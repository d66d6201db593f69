#pragma once

// Rules of the swing devices.
namespace SwingDeviceLogic {
inline void InitStartupDevice() {}  // none is remembered yet
inline void ClearSkyTrakInfo() {}
}  // namespace SwingDeviceLogic
