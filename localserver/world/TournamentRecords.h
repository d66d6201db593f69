#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"

// The sample data writes tournaments as the call router sends them. What begins with a small letter stays here: the
// "leaderboard" with a row for each player who entered, the "code" that a tournament asks for, the "club" it is for.

enum class Phase { Future, Active, Past };
Phase PhaseOf(const pugi::xml_node& tournament);

pugi::xml_node FindTournament(const World& world, const std::string& id);
pugi::xml_node RowOf(const pugi::xml_node& tournament, const Player& player);  // none: hasn't entered

// Where a player stands in a tournament, and why.
struct EntryStatus {
  const char* name;
  int number;
  const char* reason;
  int reasonNumber;
};
const EntryStatus& StatusOf(const pugi::xml_node& tournament, const Player& player);

struct Rank {
  const Player* player;
  int position;  // 0: no score yet
  std::string score, strokes;
  int winnings;
};
std::vector<Rank> RanksOf(World& world, const pugi::xml_node& tournament);  // the best first

// The best round counts.
void PostScore(const World& world, const std::string& tournamentId, const Player& player, int strokes, int par);
// A challenge takes whoever plays it. Its score is hundredths of a foot.
void PostChallenge(const World& world, const std::string& tournamentId, const Player& player, int score);
int RankIn(World& world, const std::string& tournamentId, const Player& player);  // 0: none

pugi::xml_node FindChallengeOn(const World& world, const std::string& courseId);  // the first that is open
int PlayTypeOf(const pugi::xml_node& round);                                      // 1: one try, 2: any number
