#pragma once
#include "game/GameServer.h"

namespace localserver {

// Games with a swing device need a session, which a player opens once per type of device.
void RequireDeviceSession(const GameCall& call, const std::string& device);  // its number; throws GameError

// The number of putts counted if a player lets the device finish the hole from this distance.
int StrokesOfAutoPutt(const World& world, double feet);

}  // namespace localserver
