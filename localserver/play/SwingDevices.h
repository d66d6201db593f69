#pragma once
#include "game/GameServer.h"

// A game with a swing device belongs to a session, of which a player has one for each kind of device.
void RequireDeviceSession(const GameCall& call, const std::string& device);  // its number; throws GameError

// As many as the rest of the hole counts, from so many feet, for who lets the device finish it.
int StrokesOfAutoPutt(const World& world, double feet);
