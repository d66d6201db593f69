#pragma once
#include "engine/data/Enumeration.h"

// Numeric values in the events and replies of multiplayer games.
ENUM(RavorerActorState, None, Active, Inactive, Left, Kicked)
ENUM(RavorerChannelType, GlobalShortLife, GlobalLongLife, InGame)
ENUM(RavorerGamePool, Random, Skill, Named, Jex)
ENUM(RavorerGameState, None, Setup, Running, Ended)
ENUM(GameResultReason, Regular, Drop, Forfeit, DisconnectMaxReached, DisconnectTimeout, HitBallTimeouts,
     ShotLoadTimeouts, SecondDisconnect)
ENUM(GameStateType, Other, Setup, Started, WaitingForPlayers, WaitingForShot, Halted, Ended)
