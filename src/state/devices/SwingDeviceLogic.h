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
void InitStartupDevice();  // selects it, if this handset still can

// Whether this handset can talk to them
bool isSkyTrakSupported();  // no monitor is offered but one that is a program on this machine
bool isPhigolfSupported();
bool phigolfMeetsDeviceSpec();
inline constexpr int phigolfMinimumAPILevel = 21;
bool phigolfMeetsAPILevel();
bool DisplayPhigolfStartUpOptIn();
bool ShouldEnablePhigolf();

// The sensor's own app starts this client with the player's account there.
std::optional<std::string> phigolfUserId();
void HandleLaunchUrlOrIntent(bool init);
void UpdatePhigolfUserId(const std::string& userId, bool init);
void ClearSkyTrakInfo();  // when the player signs out

bool IsValidSwingDeviceSession();  // whether the server has one for the device in use
SwingDeviceType GetActiveGameSessionSwingDeviceType();
std::string DemoCourseId();

// ---- During a shot
bool ShouldDisplayAvatar();  // whether the golfer stands on the course
bool ShouldDisplaySwingModeToggle();
bool ShouldDefaultToPuttChip();
bool ShouldDisplayAutoPutt();  // the offer to finish the hole for a number of strokes
const GamePlayVars::SkyTrakAutoPuttDef* GetAutoPuttDef(float distanceToPin);

inline ProcessWide<Vector3> startPos{Vector3(0)};  // of the shot that a device measures, in the engine's axes
}  // namespace SwingDeviceLogic
