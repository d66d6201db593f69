#pragma once
#include "game/GameServer.h"

std::shared_ptr<Match> FinishedCoinGame(GameCall& call);  // that the caller has played; throws GameError

void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response);
// Of a client that ended before it could ask: the player finds it at the next start.
void CollectWhatWasMissed(GameCall& call, Player& player);
