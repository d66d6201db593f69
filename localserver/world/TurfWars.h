#pragma once
#include "contests/Contests.h"
#include "contests/Rules.h"

// Turf wars: two clubs, and whose members win more coins in games against others. The members of a club first use a few
// passes. Then one of them calls for a war, and a rival is looked for: another club that has called, or one of company.
// A war is a contest (`contests/README.md`) whose record names the clubs; the members are its entrants.
extern const ContestRules kTurfWarRules;

bool CountPassForTurfWar(World& world, const Player& member);  // false: it needs no more of them now
void TakePassFromTurfWar(World& world, const Player& member);
bool CallForTurfWar(World& world, const Player& member);  // false: the club isn't ready
// Coins that somebody has won from a player of another club, or of none.
void CountForTurfWar(World& world, const Player& winner, const Player& loser, long long coins);

// How the member's club stands in its present war, as "TurfWarState" has it.
void DescribeTurfWar(World& world, const pugi::xml_node& club, pugi::xml_node target);
// All that profiles and "clubcontestgetstatus" tell: this war and the last one, their players, and the clubs by
// trophies.
void DescribeTurfWars(World& world, const Player& member, pugi::xml_node response);
// The seasons of a club's contests, with their best players.
void DescribeSeasons(World& world, const pugi::xml_node& club, pugi::xml_node response);
