#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"
#include "contests/Contests.h"

// Who stands where in a tournament, and what each place wins.

struct Rank {
  const Player* player = nullptr;
  std::string tier;                 // with which they entered, where each has a ranking: theirs may be another by now
  int position = 0;                 // 0: no score yet
  std::string score;                // as people read it: "-4", "98.40"
  int total = 0;                    // strokes, in a challenge hundredths of a foot
  std::vector<std::string> rounds;  // the same for each so far, "-" for one that wasn't played
  int winnings = 0;
};
// The best first, of everybody or of one group.
std::vector<Rank> RanksOf(World& world, const Contest& tournament, const std::string& group = "");

// Where tiers play against their own kind, each is a group: that of a player who enters, and the one whose ranking is
// asked for. Without a tier that is the one which the player has entered.
std::string GroupFor(const Contest& tournament, const Player& player);
std::string RankingFor(const Contest& tournament, const Player* player, const std::string& tier);
std::vector<std::string> TiersOf(const Contest& tournament);  // none: all play together

int RankIn(World& world, const std::string& tournamentId, const Player& player);  // 0: none

void WritePrizes(const Contest& tournament, pugi::xml_node record);
void AwardPlace(World& world, Contest& tournament, const Winner& winner, Player& player);
