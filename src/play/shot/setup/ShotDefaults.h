#pragma once
#include <string>
#include <vector>

#include "engine/object/Transform.h"
#include "state/player/PlayerWide.h"
#include "tutorial/state/FTEMode.h"

// Defaults for the next shot: the ball's position, the club, the swing and the aim.
namespace GameLogic {
inline PlayerWide<bool> fteStarterClubs{true};  // false once a training finds other clubs in the bag

void MovePlayersToTee();  // all who haven't shot on this hole
void MoveActivePlayerToTee();

void SetShotDefaults(FTEStatusManager::FTEMode mode = FTEStatusManager::FTEMode::NonFTE);
void SetDefaultClubAndSwingType(FTEStatusManager::FTEMode mode);
void SetShotDefaultsPuttingPractice();
void SetVelmoraShotDefaults();
void SetVelmoraDefaultClubAndSwingType();

std::string PuttingClubId();  // the active player's putter; without one their longest club
// Where a club that reaches so many feet is aimed: at the pin, or else at a point of the line from the tee to the pin,
// which keeps a dogleg's drive on the fairway.
Vector2 AimAlong(const std::vector<Vector2>& midline, const Vector2& ball, float reach);
bool ShouldAimDirectlyAtPin();
bool IsApproachShot();                                                  // off the green, and close to the pin
float GetDistanceFromTeeToPin(const Vector3& pin, const Vector3& tee);  // yards
}  // namespace GameLogic
