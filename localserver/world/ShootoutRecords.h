#pragma once
#include "contests/Contests.h"

// A shootout is a contest (`contests/README.md`) of the kind "shootout". Who survives the cut of a round plays the next
// one, until the final. Each level is a group with a room for its games, and its record is written as clients read it.

extern const ContestRules kShootoutRules;

inline constexpr int kShootoutHoles = 3;  // of each round

// Which round is, or was, played in a phase; between two rounds it is the one before. A second chance is another cycle
// of the same round.
struct ShootoutRound {
  int number = 1, cycle = 1;
};
ShootoutRound ShootoutRoundOf(const Contest& shootout, int phase);

std::vector<const Contest*> ShownShootouts(const World& world);            // their results are on show for a while
const Contest* FindShootoutFor(const World& world, const Player& player);  // that their profile names

bool TakesEntrantsNow(const Contest& shootout);

pugi::xml_node LevelOf(const Contest& shootout, const std::string& id);
bool IsOpenTo(const pugi::xml_node& level, const Player& player);

// Where a player stands.
struct ShootoutState {
  const char* status = "NotJoined";  // as clients know it
  int phase = -1;                    // of the round that they play, wait for, or played last; -1: none
  int holes = 0;                     // that they have played there
  bool CanPlay() const;
};
ShootoutState ShootoutStateOf(const Contest& shootout, const std::string& userId);

void DescribeShootout(const Contest& shootout, pugi::xml_node node);
void DescribeShootoutResults(const World& world, const Contest& shootout, const Player& player, pugi::xml_node node);
// Of the player's level. Cycle 0 is the one that they have played in last.
void DescribeShootoutBoard(World& world, const Contest& shootout, const Player& player, ShootoutRound round,
                           pugi::xml_node node);
void DescribeShootoutPrizes(const Contest& shootout, const std::string& levelId, pugi::xml_node list);

int HolesOfShootoutGame(const World& world, const pugi::xml_node& level);  // a round is one game or several
