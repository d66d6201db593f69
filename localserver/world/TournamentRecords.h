#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"
#include "contests/Contests.h"

// Tournaments are contests (`contests/README.md`) of the kind "tournament". Their records are written as the call
// router sends them; dates, counts and prizes come from the contest. What begins with a small letter stays here: the
// "code" that a tournament asks for, the "club" it is for.

extern const ContestRules kTournamentRules;

std::vector<const Contest*> Tournaments(const World& world);  // the first to begin first
const Contest* FindTournament(const World& world, const std::string& id);
pugi::xml_node RecordOf(const Contest& tournament);  // as it is now

enum class Stage { Future, Active, Past };
Stage StageOf(const Contest& tournament);

// Where a player stands in a tournament, and why.
struct EntryStatus {
  const char* name;
  int number;
  const char* reason;
  int reasonNumber;
};
const EntryStatus& StatusOf(const Contest& tournament, const Player& player);

struct Rank {
  const Player* player;
  int position;  // 0: no score yet
  std::string score, strokes;
  int winnings;
};
std::vector<Rank> RanksOf(World& world, const Contest& tournament);  // the best first

// The best round counts.
void PostScore(World& world, const std::string& tournamentId, const Player& player, int strokes, int par);
// A challenge takes whoever plays it. Its score is hundredths of a foot.
void PostChallenge(World& world, const std::string& tournamentId, const Player& player, int score);
int RankIn(World& world, const std::string& tournamentId, const Player& player);  // 0: none

const Contest* FindChallengeOn(const World& world, const std::string& courseId);  // the first that is open
int PlayTypeOf(const pugi::xml_node& round);                                      // 1: one try, 2: any number
