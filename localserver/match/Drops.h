#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

// The answer to who asks to drop the game. When it is accepted, nobody wins and the stakes go back.
void RespondToDrop(GameCall& call, Match& match, const Player& responder, bool isAccepted);
