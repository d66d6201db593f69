#pragma once
#include "game/GameServer.h"

namespace localserver {

bool HasPlayedForCoins(const GameCall& call, const std::string& gameId);  // to the end

void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response);
// Grants the rewards of games whose client ended before collecting them.
void CollectMissedRewards(GameCall& call, Player& player);

}  // namespace localserver
