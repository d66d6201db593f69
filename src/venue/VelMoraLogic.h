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

// Rules of a game in a venue's bays. What asks for the game's state answers as if there were nothing outside a venue.
// The events of a room change that state in VelMoraEventHandlers.h.
namespace VelMoraLogic {
inline constexpr std::size_t MaxPlayerCount = 6;
inline constexpr int Milestones[] = {100, 200, 300, 400};  // points that the chat tells of

bool IsVelMoraEnabled();
VelmoraGameSession* Session();  // none: the player is in no venue
bool IsGameActive();
bool IsWaitingForGame();  // in a room whose game has not begun, or is over

// The signed-in player's shots
bool IsLocalPlayerActive();  // they play in the game that is on
int GetShotsLeft();
bool HasShotsLeft();
bool IsOn15thShot();         // the next one is the bonus shot
bool HasJustMade15thShot();  // the last one was
int GetNumberOfStreakBonus(const std::string& userId);
bool PlayerMadeMilestone(const VelmoraShotSession& shots, int points);  // true once, for the first to get there

// The targets. Each shot has one that counts more.
std::string FindCurrentBonusTargetId();   // empty: there is none
std::string FindPreviousBonusTargetId();  // of the shot just taken
const TargetDef* FindTargetDef(const std::string& id);
const MobileConfig::TargetEffectsDef* FindTargetEffectsDef(const std::string& targetId);
std::string TargetIdToCoverageColorTag(const std::string& targetId);  // of the view that shows it from near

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

// Its sponsors, by the place of their pictures
void HandlePromoAds(std::vector<PromoAssetWrapper> assets);
const PromoAsset* FindPromo(const std::string& placementName);
}  // namespace VelMoraLogic
