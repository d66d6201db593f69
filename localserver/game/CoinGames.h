#pragma once
#include "game/GameServer.h"

bool HasPlayedForCoins(const GameCall& call, const std::string& gameId);  // to the end

void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response);
// Of a client that ended before it could ask: the player finds it at the next start.
void CollectWhatWasMissed(GameCall& call, Player& player);
