/*
 * Answers questions about the venue's game from the current session, the remote configuration and
 * the list of sponsors' pictures. The session is fetched anew by each function that needs it, and
 * shot numbers, bonus targets and streaks are worked out from its shot sessions and rules. Some
 * functions, such as GetShotsLeft and FindColorDef, dereference the session directly, so a caller
 * must know that there is one, for example from IsLocalPlayerActive.
 */
#include "venue/VelMoraLogic.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "net/api/catalogue/GetPromosRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerGame.h"
#include "play/world/TargetDefConfig.h"
#include "services/ErrorTrackingManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/player/PlayerWide.h"
#include "venue/VelmoraGameSession.h"

static const MobileConfig::VelmoraDR& Config() { return MobileConfigRepository::Vars().velMoraDriveRange; }

static PlayerWide<std::vector<PromoAssetWrapper>> promoItems;

namespace VelMoraLogic {
bool IsVelMoraEnabled() { return Config().enabled && !SwingDeviceManager::IsDeviceMode(); }

// The pointer is borrowed and does not keep the session alive, so don't store it.
VelmoraGameSession* Session() { return ClientSession::Instance().ActiveVelmoraGameSession().get(); }

bool IsGameActive() { return Session() && Session()->state == VelmoraGameSession::GameState::Active; }
bool IsWaitingForGame() { return GameLogic::IsVelMoraGame() && !IsGameActive(); }

// ---- The player's shots

static int ShotsTaken() {
  // Without a shot session the count is 0, so GetShotsLeft then gives the full maxShots.
  const auto shots = Session()->ShotSession();
  return shots ? shots->CurrentShot() : 0;
}

bool IsLocalPlayerActive() { return Session() && Session()->ShotSession(); }
int GetShotsLeft() { return Session()->rules.maxShots - ShotsTaken(); }
bool HasShotsLeft() { return GetShotsLeft() > 0; }
// The bonus index counts from 1. If it is 15, this is true after 14 shots, and HasJustMade15thShot
// is true after 15.
bool IsOn15thShot() { return Session() && Session()->rules.bonusShotIndex == ShotsTaken() + 1; }
bool HasJustMade15thShot() { return Session() && Session()->rules.bonusShotIndex == ShotsTaken(); }

int GetNumberOfStreakBonus(const std::string& userId) {
  // The signed-in player needs a shot session too, even when userId names somebody else.
  if (!IsGameActive() || !IsLocalPlayerActive()) return 0;
  const auto shots = Session()->GetShotSession(userId);
  int streak = 0;
  for (const VelMoraShot& shot : shots ? shots->shotResults : std::vector<VelMoraShot>()) {
    // A multiplier below 1 restarts the count, so the result is the run that ends with the latest
    // shot: multipliers 1, 0, 2, 1 count 1, 0, 1, 2 and give 2.
    streak = shot.scoreResult.bonusMultiplier >= 1 ? streak + 1 : 0;
  }
  return streak;
}

bool PlayerMadeMilestone(const VelmoraShotSession& shots, int points) {
  // The order matters: the milestone is claimed only once the score is reached. If a player with
  // 120 points claims 100, try_emplace inserts nothing for the next player, who gets false.
  return shots.totalScore >= points && Session()->playerMilestones.try_emplace(points, shots.player->userId).second;
}

// ---- The targets

static std::string BonusTargetOf(int shot) {
  const auto& targets = Session()->rules.bonusTargets;
  // The index is the position in the list, from 0, and not the target's shotNumber. Before the
  // first shot FindPreviousBonusTargetId passes -1, which gives an empty id.
  return shot < 0 || shot >= int(targets.size()) ? "" : targets[std::size_t(shot)].targetId;
}
std::string FindCurrentBonusTargetId() {
  if (!IsLocalPlayerActive() || Session()->rules.bonusTargets.empty()) return {};
  const int shot = ShotsTaken();
  // With 15 targets, 15 shots taken give index 15, one past the end. That leaves a breadcrumb, and
  // BonusTargetOf returns an empty id.
  if (shot >= int(Session()->rules.bonusTargets.size())) {
    ErrorTrackingManager::LeaveBreadcrumb("[VelmoraLogic] CurrentShot out of range of bonusTargets. index: " +
                                          std::to_string(shot));
  }
  return BonusTargetOf(shot);
}
std::string FindPreviousBonusTargetId() { return IsLocalPlayerActive() ? BonusTargetOf(ShotsTaken() - 1) : ""; }

const TargetDef* FindTargetDef(const std::string& id) {
  const auto& defs = TargetDefConfig::Instance().targetDefs;
  return FindFirst(defs, &TargetDef::id, id);
}

const MobileConfig::TargetEffectsDef* FindTargetEffectsDef(const std::string& targetId) {
  const auto& defs = Config().targetEffectsDefs;
  const auto found = std::ranges::find(defs, targetId, &MobileConfig::TargetEffectsDef::targetId);
  if (found != defs.end()) return &*found;
  const std::string fault = "Unable to find target effect for id : " + targetId;
  DebugUtils::LogError(fault);
  ErrorTrackingManager::LeaveBreadcrumb("[VelMoraLogic] " + fault);
  return nullptr;
}

std::string TargetIdToCoverageColorTag(const std::string& targetId) {
  const auto* effects = FindTargetEffectsDef(targetId);
  if (!effects) return {};
  // "Brown" is the one name that is replaced; others are just put in lower case, so "Red" gives
  // "red".
  return effects->displayName == "Brown" ? "orange" : ToLower(effects->displayName);
}

// ---- The room

bool IsLocalPlayerHost() {
  // In an open room nobody counts as host, even if hostUserId is set.
  return Session() && Session()->gameSettings.roomType == RoomType::Private &&
         PlayerLogic::PlayerIsYou(Session()->hostUserId);
}

int GetNumberOfOpenSlots() {
  constexpr int slots = 7;  // including the server's own actor
  // The same number as for a room that holds the server's actor and one player: 7 - 2 = 5.
  if (!GameLogic::IsVelMoraGame() || GameLogic::Game().isComplete) return 5;
  return slots - int(ClientSession::Instance().activeRavorerGame->actors.size());
}

bool HasWindParameters() {
  const VelmoraGameSession* game = Session();
  return game && (game->rules.windSpeed != 0 || game->rules.windSpeedVar != 0 || game->rules.windSpeedJit != 0);
}

const MobileConfig::VelMoraColorDef* FindPlayerIndexColor(int playerIndex) {
  const auto& defs = Config().colorDefs;
  return FindFirst(defs, &MobileConfig::VelMoraColorDef::playerIndex, playerIndex);
}
const MobileConfig::VelMoraColorDef* FindColorDef(const std::string& userId) {
  return FindPlayerIndexColor(Session()->FindPlayerIndexByPlayerId(userId));
}
std::string FindPlayerBallTrailColor(const std::string& userId) {
  const auto* color = FindColorDef(userId);
  return color ? color->ballTrailColor : "FFFFFF";
}

Vector3 GetCurrentBallPosition() {
  constexpr Vector3 DefaultBallPosition{139.71F, 8.631F, -322.89F};
  // One enabled bay is enough to skip the configured left and right positions and use the default.
  if (std::ranges::any_of(Config().bayDefs, &MobileConfig::BayDef::enabled)) {
    DebugUtils::LogWarning("No bay specific positions available.");
    return DefaultBallPosition;
  }
  const auto& place =
      OptionsLogic::GetAvatartHandednessLeft() ? Config().defLeftSideBallPos : Config().defRightSideBallPos;
  return place ? Vector3(place->x, place->y, place->z) : DefaultBallPosition;
}

std::string GetRoomTimerFormat(int totalSeconds) {
  // Whole hours are dropped: 125 gives "02:05", and so does 3725.
  return Format("{0:D2}:{1:D2}", {totalSeconds / 60 % 60, totalSeconds % 60});
}

std::string SystemMessagePrefix() { return "[" + Config().systemMessageColor + "][Velmora]: "; }

// ---- Sponsors

void HandlePromoAds(std::vector<PromoAssetWrapper> assets) { *promoItems = std::move(assets); }
// The first entry with this placement decides: if it has no asset, the result is null. The pointer
// leads into the list that HandlePromoAds replaces, so don't keep it across that call.
const PromoAsset* FindPromo(const std::string& placementName) {
  const auto found = std::ranges::find(*promoItems, placementName, &PromoAssetWrapper::placementName);
  return found == promoItems->end() || !found->asset ? nullptr : &*found->asset;
}
}  // namespace VelMoraLogic
