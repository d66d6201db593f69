/*
 * Answers what the client may do with a swing device, and keeps the player's choice and account id
 * in the settings. The startup functions read the stored choice, drop it if this handset can't
 * support it, and hand the result to SwingDeviceManager. The functions for a shot combine the
 * manager's current mode with the game's state, the options and the configured distances. Nothing
 * is cached here, so each answer reflects the state at the time of the call.
 */
#include "state/devices/SwingDeviceLogic.h"

#include "core/app/FrontEnd.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/util/JexUtilities.h"
#include "engine/data/FindFirst.h"
#include "engine/files/Settings.h"
#include "engine/outside/LaunchMonitorClient.h"
#include "engine/outside/SwingSensorClient.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "services/ErrorTrackingManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

namespace SwingDeviceLogic {
static constexpr const char* deviceKey = PlayerPrefsKey::SwingDevice;

SwingDeviceType StartupSwingDevice() {
  const std::string name = Settings::Text(deviceKey);
  if (name == "PhiZuzu") {  // as older versions wrote it
    // Rewrites the setting under the current name, so later calls take the normal path.
    SetStartupSwingDevice(SwingDeviceType::Phigolf);
    return SwingDeviceType::Phigolf;
  }
  const SwingDeviceType device = FindEnum<SwingDeviceType>(name).value_or(SwingDeviceType::None);
  // An unknown or empty name has already become None. Count is a name in the enum too but no
  // device, so it is mapped to None as well.
  return device == SwingDeviceType::Count ? SwingDeviceType::None : device;
}
void SetStartupSwingDevice(SwingDeviceType device) { Settings::SetText(deviceKey, NameOf(device)); }

void InitStartupDevice() {
  const SwingDeviceType device = StartupSwingDevice();
  // For None the result is that of the Phigolf check, which does no harm because the next line
  // ignores it for None.
  const bool isPossible = device == SwingDeviceType::SkyTrak ? isSkyTrakSupported() : isPhigolfSupported();
  if (device != SwingDeviceType::None && !isPossible) SetStartupSwingDevice(SwingDeviceType::None);
  // The setting is read again because the line above may just have reset it.
  SwingDeviceManager::SelectDevice(StartupSwingDevice());
}

bool isSkyTrakSupported() { return LaunchMonitorClient::Instance().IsOffered(); }
bool isPhigolfSupported() { return phigolfMeetsDeviceSpec() && phigolfMeetsAPILevel(); }
bool phigolfMeetsDeviceSpec() {
  return JexUtilities::MeetsDeviceSpec(MobileConfigRepository::Vars().phigolf.isEnabledOn);
}
bool phigolfMeetsAPILevel() { return JexUtilities::GetAPILevel() >= phigolfMinimumAPILevel; }
// A player who has already chosen a device, even the other one, isn't asked.
bool DisplayPhigolfStartUpOptIn() { return StartupSwingDevice() == SwingDeviceType::None && isPhigolfSupported(); }
bool ShouldEnablePhigolf() { return DisplayPhigolfStartUpOptIn(); }

// ---- External accounts

std::optional<std::string> phigolfUserId() {
  if (!Settings::Has(PlayerPrefsKey::PhigolfUserId)) return {};
  return Settings::Text(PlayerPrefsKey::PhigolfUserId);
}
void HandleLaunchUrlOrIntent(bool init) {
  // Without an id from the client nothing changes, so this can run at every start and every return
  // to the app.
  if (const auto userId = SwingSensorClient::Instance().GetUserId()) UpdatePhigolfUserId(*userId, init);
}

// Any program can pass an id, so its format is checked.
static bool LooksLikeId(const std::string& text) {
  const auto isPlain = [](char letter) {
    return (letter >= '0' && letter <= '9') || (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') ||
           std::string_view("-_.@").find(letter) != std::string_view::npos;
  };
  // Accepts 1 to 64 plain characters: "ab_1" passes, "a b" doesn't. The test for empty text is
  // needed because all_of is true for an empty range.
  return !text.empty() && text.size() <= 64 && std::ranges::all_of(text, isPlain);
}
void UpdatePhigolfUserId(const std::string& userId, bool init) {
  if (!LooksLikeId(userId)) return;
  // Comes before the comparison below, so that a start with an already known id still selects the
  // device.
  if (init) SetStartupSwingDevice(SwingDeviceType::Phigolf);
  // Without a stored id the comparison is false, so a first id gets stored. A repeated id ends
  // here, which keeps each return to the app from restarting the client.
  if (userId == phigolfUserId()) return;
  Settings::SetText(PlayerPrefsKey::PhigolfUserId, userId);
  // During the start the id only needs storing; a client that is already running restarts to take
  // up the new account.
  if (!init) FrontEnd::Restart();
}

void ClearSkyTrakInfo() {
  ErrorTrackingManager::LeaveBreadcrumb("Clearing SkyTrak Info");
  // A startup choice of another device is left alone.
  if (StartupSwingDevice() == SwingDeviceType::SkyTrak) SetStartupSwingDevice(SwingDeviceType::None);
  Settings::Remove(PlayerPrefsKey::SkyTrakDeviceSSID);
  Settings::Remove(PlayerPrefsKey::SkyTrakUserStartUpOptIn);
}

// ---- Games

bool IsValidSwingDeviceSession() {
  const SwingDeviceSession& session = *ClientSession::Instance().swingDeviceSession;
  // A session that was made for another device type doesn't count, for example after the player
  // has switched devices.
  return session.id && session.swingDeviceType == SwingDeviceManager::swingDeviceMode();
}
SwingDeviceType GetActiveGameSessionSwingDeviceType() {
  return GameLogic::HasGameSession() ? GameLogic::Game().swingDeviceType : SwingDeviceType::None;
}
std::string DemoCourseId() { return SwingDeviceManager::IsPhigolfMode() ? "WOL_18_FC" : "KIOC"; }

bool ShouldDisplayAvatar() {
  // With this sensor the player's own option decides; otherwise the traits do, which show a golfer
  // for the meter and none for the monitor.
  if (SwingDeviceManager::IsPhigolfMode()) return OptionsLogic::Options().phigolfAvatarEnabled.Get();
  return CurrentSwing().hasGolfer;
}

static bool IsNearPin(float distance) {
  // On the green the distance doesn't matter. Elsewhere the limit is inclusive: with a limit of
  // 30, a ball at 30 counts and one at 31 doesn't.
  return GameLogic::IsOnGreen(true) || GameLogic::ActiveShot().distanceToPin <= distance;
}
bool ShouldDisplaySwingModeToggle() {
  return SwingDeviceManager::IsSkyTrakMode() && IsNearPin(MobileConfigRepository::Vars().skyTrak.toggleSwingDistance);
}
bool ShouldDefaultToPuttChip() { return IsNearPin(MobileConfigRepository::Vars().skyTrak.defaultPuttDistance); }

bool ShouldDisplayAutoPutt() {
  // The order matters: the hole's session is looked up only in stroke play on the green. The offer
  // ends with the first putt of the hole, and also needs a definition for the distance. The
  // player's option applies to the Phigolf sensor alone.
  return SwingDeviceManager::IsDeviceMode() &&
         (!SwingDeviceManager::IsPhigolfMode() || OptionsLogic::Options().phigolfAutoPuttEnabled.Get()) &&
         GameLogic::IsStrokePlay() && GameLogic::IsOnGreen(true) &&
         GameLogic::ActiveSession().holeSessions.at(std::size_t(GameLogic::Game().currentHoleIndex)).puttCount < 1 &&
         GetAutoPuttDef(GameLogic::ActiveShot().distanceToPin);
}
// The first definition that covers the distance
const GamePlayVars::SkyTrakAutoPuttDef* GetAutoPuttDef(float distanceToPin) {
  const auto& all = GamePlayVars::Instance().skyTrakAutoPuttDef;
  // A distance of -1 covers everything, so such an entry hides those after it. With entries of 5,
  // 10 and -1, a ball at 7 gets the second and one at 12 the third. The order of the list decides,
  // so shorter distances must come first.
  return FindFirst(all, [&](const auto& def) { return def.distance >= distanceToPin || def.distance == -1; });
}
}  // namespace SwingDeviceLogic
