#pragma once
#include "contests/Contests.h"
#include "game/GameServer.h"

// The weekly league of the coin games: whoever wins coins in one takes part, in the contest of their division.
extern const ContestRules kLeagueRules;

void CountForLeague(World& world, Player& winner, long long coins);
void GetCoinsLeaderboard(GameCall& call, pugi::xml_node response);
