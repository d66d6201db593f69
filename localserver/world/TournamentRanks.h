#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"
#include "contests/Contests.h"

namespace localserver {

// Rankings and prizes of tournaments.

struct Rank {
  const Player* player = nullptr;
  std::string tier;                 // the player's tier at entry; empty if all tiers play together
  int position = 0;                 // 0: no score yet
  std::string score;                // as people read it: "-4", "98.40"
  int total = 0;                    // strokes, in a challenge hundredths of a foot
  std::vector<std::string> rounds;  // the total of each round so far, "-" if it wasn't played
  int winnings = 0;
};
// Best first, in one group: as returned by `RankingFor`, or empty if all tiers play together.
std::vector<Rank> RanksOf(World& world, const Contest& tournament, const std::string& group = "");

// If tiers have their own rankings, each tier is a group. `GroupFor` is the group that a player enters, `RankingFor`
// the one to show: without `tier`, the one that the player has entered.
std::string GroupFor(const Contest& tournament, const Player& player);
std::string RankingFor(const Contest& tournament, const Player* player, const std::string& tier);
std::vector<std::string> TiersOf(const Contest& tournament);  // empty: all tiers play together

int RankIn(World& world, const std::string& tournamentId, const Player& player);  // 0: none

void WritePrizes(const Contest& tournament, pugi::xml_node record);
void AwardPlace(World& world, Contest& tournament, const Winner& winner, Player& player);

}  // namespace localserver
