#pragma once
#include <string>

struct VelmoraShotSession;
namespace MobileConfig {
struct TargetEffectsDef;
struct VelMoraColorDef;
}  // namespace MobileConfig

// Rules of a game in a venue's bays.
namespace VelMoraLogic {
bool IsVelMoraEnabled();
bool IsGameActive();
bool IsWaitingForGame();  // in a room whose game has not begun, or is over
bool IsLocalPlayerHost();
bool HasWindParameters();
std::string FindCurrentBonusTargetId();  // empty: there is none
const MobileConfig::TargetEffectsDef* FindTargetEffectsDef(const std::string& targetId);
const MobileConfig::VelMoraColorDef* FindPlayerIndexColor(int playerIndex);
int GetNumberOfStreakBonus(const std::string& userId);
bool PlayerMadeMilestone(const VelmoraShotSession& shots, int points);  // true once, for the first to get there
std::string GetRoomTimerFormat(int minutes, int seconds);               // "2:05"
std::string SystemMessagePrefix();
}  // namespace VelMoraLogic
