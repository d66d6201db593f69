#pragma once
#include <string>
#include <vector>

#include "engine/object/Transform.h"

struct HoleDef;
struct PromoAsset;
struct PromoAssetWrapper;
struct TargetDef;
struct VelmoraGameSession;
struct VelmoraShotSession;
namespace MobileConfig {
struct TargetEffectsDef;
struct VelMoraColorDef;
}  // namespace MobileConfig

// Rules and state of a game in a venue's bays. The functions of VelMoraEventHandlers.h change the state when events of
// the room arrive.
namespace VelMoraLogic {
inline constexpr std::size_t MaxPlayerCount = 6;
inline constexpr int Milestones[] = {100, 200, 300, 400};  // scores that the chat announces

bool IsVelMoraEnabled();
VelmoraGameSession* Session();  // null outside a venue
bool IsGameActive();
bool IsWaitingForGame();  // in a room whose game has not begun, or is over

// The signed-in player's shots
bool IsLocalPlayerActive();  // true while the player takes part in a game
int GetShotsLeft();
bool HasShotsLeft();
bool IsOn15thShot();         // the next one is the bonus shot
bool HasJustMade15thShot();  // the last one was the bonus shot
int GetNumberOfStreakBonus(const std::string& userId);
bool PlayerMadeMilestone(const VelmoraShotSession& shots, int points);  // true once, for the first player to reach it

// The targets. Each shot has a bonus target.
std::string FindCurrentBonusTargetId();   // empty: there is none
std::string FindPreviousBonusTargetId();  // of the shot just taken
const TargetDef* FindTargetDef(const std::string& id);
const MobileConfig::TargetEffectsDef* FindTargetEffectsDef(const std::string& targetId);
std::string TargetIdToCoverageColorTag(const std::string& targetId);  // for the close-up view of the target

// The room
bool IsLocalPlayerHost();
int GetNumberOfOpenSlots();
bool HasWindParameters();
const MobileConfig::VelMoraColorDef* FindPlayerIndexColor(int playerIndex);
const MobileConfig::VelMoraColorDef* FindColorDef(const std::string& userId);
std::string FindPlayerBallTrailColor(const std::string& userId);  // RRGGBB
Vector3 GetCurrentBallPosition();                                 // on the mat, in the course's axes
std::string GetRoomTimerFormat(int totalSeconds);                 // "02:05"
std::string SystemMessagePrefix();

// The room's sponsors, by the placement of their pictures
void HandlePromoAds(std::vector<PromoAssetWrapper> assets);
const PromoAsset* FindPromo(const std::string& placementName);
}  // namespace VelMoraLogic
