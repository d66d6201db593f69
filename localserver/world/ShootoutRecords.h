#pragma once
#include "contests/Contests.h"

namespace localserver {

// A shootout is a contest (`contests/README.md`) of the kind "shootout". Players who survive the cut of a round play
// the next one, until the final. Each level is a group with a room for its games. The record has the clients' format.

extern const ContestRules kShootoutRules;

inline constexpr int kShootoutHoles = 3;  // per round

// The round that is played in a phase, or the previous one in a phase between two rounds. A second chance is another
// cycle of the same round.
struct ShootoutRound {
  int number = 1, cycle = 1;
};
ShootoutRound ShootoutRoundOf(const Contest& shootout, int phase);

std::vector<const Contest*> ShownShootouts(const World& world);            // current or recently ended ones
const Contest* FindShootoutFor(const World& world, const Player& player);  // named in the player's profile

bool TakesEntrantsNow(const Contest& shootout);

pugi::xml_node LevelOf(const Contest& shootout, const std::string& id);
bool IsOpenTo(const pugi::xml_node& level, const Player& player);

// A player's progress in a shootout.
struct ShootoutState {
  const char* status = "NotJoined";  // as clients know it
  int phase = -1;                    // of the round that the player plays, waits for or played last; -1: none
  int holes = 0;                     // played in that round
  bool CanPlay() const;
};
ShootoutState ShootoutStateOf(const Contest& shootout, const std::string& userId);

void DescribeShootout(const Contest& shootout, pugi::xml_node node);
void DescribeShootoutResults(const World& world, const Contest& shootout, const Player& player, pugi::xml_node node);
// The board of the player's level. Cycle 0 is the last one in which the player took part.
void DescribeShootoutBoard(World& world, const Contest& shootout, const Player& player, ShootoutRound round,
                           pugi::xml_node node);
void DescribeShootoutPrizes(const Contest& shootout, const std::string& levelId, pugi::xml_node list);

int HolesOfShootoutGame(const World& world, const pugi::xml_node& level);  // a round is one game or several

}  // namespace localserver
