#pragma once
#include <optional>
#include <string>

#include "core/terms/SwingDeviceType.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Transform.h"
#include "play/shot/GamePlayVars.h"

// Rules and settings of the swing devices.
namespace SwingDeviceLogic {
// The device that the client starts with, as the player chose it in the settings.
SwingDeviceType StartupSwingDevice();
void SetStartupSwingDevice(SwingDeviceType device);
void InitStartupDevice();  // selects the startup device if it is still supported

// Whether this handset supports the devices
bool isSkyTrakSupported();  // only for a monitor that is a program on this machine
bool isPhigolfSupported();
bool phigolfMeetsDeviceSpec();
inline constexpr int phigolfMinimumAPILevel = 21;
bool phigolfMeetsAPILevel();
bool DisplayPhigolfStartUpOptIn();
bool ShouldEnablePhigolf();

// The sensor's own app starts this client with the id of the player's account in that app.
std::optional<std::string> phigolfUserId();
void HandleLaunchUrlOrIntent(bool init);
void UpdatePhigolfUserId(const std::string& userId, bool init);
void ClearSkyTrakInfo();  // when the player signs out

bool IsValidSwingDeviceSession();  // whether the server has a session for the current device
SwingDeviceType GetActiveGameSessionSwingDeviceType();
std::string DemoCourseId();

// ---- During a shot
bool ShouldDisplayAvatar();  // whether the golfer stands on the course
bool ShouldDisplaySwingModeToggle();
bool ShouldDefaultToPuttChip();
bool ShouldDisplayAutoPutt();  // whether to offer finishing the hole for a fixed number of strokes
const GamePlayVars::SkyTrakAutoPuttDef* GetAutoPuttDef(float distanceToPin);

inline ProcessWide<Vector3> startPos{Vector3(0)};  // of the shot that a device measures, in the engine's axes
}  // namespace SwingDeviceLogic
