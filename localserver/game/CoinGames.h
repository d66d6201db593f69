#pragma once
#include "game/GameServer.h"

void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response);
// Of a client that ended before it could ask: the player finds it at the next start.
void CollectWhatWasMissed(GameCall& call, Player& player);
