#pragma once
#include "contests/Contests.h"
#include "game/GameServer.h"

namespace localserver {

// The weekly league of the coin games. Players who win coins enter the contest of their division.
extern const ContestRules kLeagueRules;
void CountForLeague(World& world, Player& winner, long long coins);

// The weekly ranking of coins won at the venue's range. It has no divisions and no prizes.
extern const ContestRules kVenueWeekRules;
void CountForVenueWeek(World& world, const Player& winner, long long coins);
std::optional<Standing> StandingInVenue(const World& world, const Player& player);  // null if the player has no place

void GetCoinsLeaderboard(GameCall& call, pugi::xml_node response);

}  // namespace localserver
