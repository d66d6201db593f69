#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Transform.h"

// Rules of the swing devices.
namespace SwingDeviceLogic {
// The device that the client starts with, as the player chose it in the settings.
SwingDeviceType StartupSwingDevice();
void SetStartupSwingDevice(SwingDeviceType device);

bool IsValidSwingDeviceSession();  // whether the server has one for the device in use
bool ShouldDisplayAvatar();        // whether the golfer stands on the course

// Whether this handset can talk to them
constexpr bool isSkyTrakSupported() { return false; }
constexpr bool isPhigolfSupported() { return false; }

inline ProcessWide<Vector3> startPos{Vector3(0)};  // of the shot that a device measures, in the engine's axes

// For players who have chosen one.
void InitStartupDevice();
void ClearSkyTrakInfo();
}  // namespace SwingDeviceLogic
