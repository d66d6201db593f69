#include "venue/VelMoraLogic.h"

#include <algorithm>

#include "core/NotBuilt.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "net/transport/ClientSession.h"
#include "services/ErrorTrackingManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "venue/VelmoraGameSession.h"

namespace VelMoraLogic {
bool IsVelMoraEnabled() {
  return MobileConfigRepository::Vars().velMoraDriveRange.enabled && !SwingDeviceManager::IsDeviceMode();
}

bool IsGameActive() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  return game && game->state == VelmoraGameSession::GameState::Active;
}

bool IsWaitingForGame() { return GameLogic::IsVelMoraGame() && !IsGameActive(); }

bool IsLocalPlayerHost() {
  NotBuilt("venue: the host of a private room");
  return false;
}

bool HasWindParameters() {
  const auto game = ClientSession::Instance().ActiveVelmoraGameSession();
  return game && (game->windSpeed != 0 || game->windSpeedVar != 0 || game->windSpeedJit != 0);
}

std::string FindCurrentBonusTargetId() {
  NotBuilt("venue: the bonus target");
  return {};
}

const MobileConfig::TargetEffectsDef* FindTargetEffectsDef(const std::string& targetId) {
  const auto& defs = MobileConfigRepository::Vars().velMoraDriveRange.targetEffectsDefs;
  const auto found = std::ranges::find(defs, targetId, &MobileConfig::TargetEffectsDef::targetId);
  if (found != defs.end()) return &*found;
  const std::string fault = "Unable to find target effect for id : " + targetId;
  DebugUtils::LogError(fault);
  ErrorTrackingManager::LeaveBreadcrumb("[VelMoraLogic] " + fault);
  return nullptr;
}

const MobileConfig::VelMoraColorDef* FindPlayerIndexColor(int playerIndex) {
  const auto& defs = MobileConfigRepository::Vars().velMoraDriveRange.colorDefs;
  const auto found = std::ranges::find(defs, playerIndex, &MobileConfig::VelMoraColorDef::playerIndex);
  return found == defs.end() ? nullptr : &*found;
}

int GetNumberOfStreakBonus(const std::string&) {
  NotBuilt("venue: streaks");
  return 0;
}

bool PlayerMadeMilestone(const VelmoraShotSession&, int) {
  NotBuilt("venue: who reaches so many points first");
  return false;
}

std::string GetRoomTimerFormat(int minutes, int seconds) {
  return Format("{0}:{1:D2}", {std::max(minutes, 0), std::max(seconds, 0)});
}

std::string SystemMessagePrefix() {
  return "[" + MobileConfigRepository::Vars().velMoraDriveRange.systemMessageColor + "][Velmora]: ";
}

}  // namespace VelMoraLogic
