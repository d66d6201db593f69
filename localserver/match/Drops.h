#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

// Answers a request to drop the game. If the request is accepted, nobody wins and the stakes are returned.
void RespondToDrop(GameCall& call, Match& match, const Player& responder, bool isAccepted);

}  // namespace localserver
