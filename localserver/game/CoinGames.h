#pragma once
#include "game/GameServer.h"

// The weekly league of the coin games: whoever wins coins in one takes part.
void CountForLeague(Player& winner, long long coins);

void GetCoinsLeaderboard(GameCall& call, pugi::xml_node response);
void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response);
