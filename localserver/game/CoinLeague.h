#pragma once
#include "contests/Contests.h"
#include "game/GameServer.h"

// The weekly league of the coin games: whoever wins coins in one takes part, in the contest of their division.
extern const ContestRules kLeagueRules;
void CountForLeague(World& world, Player& winner, long long coins);

// What is won at the range of the venue, in a week of its own. Everybody is in the same one, and it has no prizes.
extern const ContestRules kVenueWeekRules;
void CountForVenueWeek(World& world, const Player& winner, long long coins);
std::optional<Standing> StandingInVenue(const World& world, const Player& player);  // none without a place

void GetCoinsLeaderboard(GameCall& call, pugi::xml_node response);
