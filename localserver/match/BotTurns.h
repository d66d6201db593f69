#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

// Plays the turn of a bot, once all clients have fetched the earlier events: one call aims, a later one swings.
void PlayBots(World& world, Courses& courses, Match& match);

}  // namespace localserver
