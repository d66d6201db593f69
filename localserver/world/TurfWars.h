#pragma once
#include "contests/Contests.h"
#include "contests/Rules.h"

namespace localserver {

// Turf wars: two clubs compete for the most coins won by their members in games against others. The members of a club
// first use a few passes, then one of them calls for a war. The rival is another club that has called, or a club of
// bots. A war is a contest (`contests/README.md`) whose record names the clubs; the members are its entrants.
extern const ContestRules kTurfWarRules;

bool CountPassForTurfWar(World& world, const Player& member);  // false: the club needs no more passes now
void TakePassFromTurfWar(World& world, const Player& member);
bool CallForTurfWar(World& world, const Player& member);  // false: the club isn't ready
// Adds the coins that `winner` won from `loser`, unless both are in the same club.
void CountForTurfWar(World& world, const Player& winner, const Player& loser, long long coins);

// Writes the club's current war in the format of "TurfWarState".
void DescribeTurfWar(World& world, const pugi::xml_node& club, pugi::xml_node target);
// Writes what profiles and "clubcontestgetstatus" contain: the current and the last war with their players, and all
// clubs by trophies.
void DescribeTurfWars(World& world, const Player& member, pugi::xml_node response);
// The seasons of a club's contests, with their best players.
void DescribeSeasons(World& world, const pugi::xml_node& club, pugi::xml_node response);

}  // namespace localserver
