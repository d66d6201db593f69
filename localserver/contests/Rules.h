#pragma once
#include <string_view>

#include "contests/Contest.h"

class World;
struct Player;

// Somebody whom the server plays for.
struct Companion {
  std::string id, group;
  double overPar = 0;      // strokes in eighteen holes, on average
  std::int64_t since = 0;  // Before that time they weren't in their group.
};

// Chances that are the same whenever and however often they are asked for. Each use has a name of its own.
class Luck {
 public:
  Luck(const Contest& contest, const std::string& who, int result = 0);
  double Share(std::string_view use) const;  // from 0 to 1, all alike
  double Bell(std::string_view use) const;   // around 0, seldom beyond -2 and 2

 private:
  std::uint64_t seed;
};

struct Winner {
  Standing standing;
  std::vector<Prize> prizes;  // their part of them
};

enum class Several { Best, Sum, First };  // which counts of an entrant's results in one phase

// In what the kinds of contests differ. Whatever is left out does what most of them need.
struct ContestRules {
  bool lowestWins = true;
  Several several = Several::Best;
  bool onlyLastPhaseCounts = false;  // otherwise the phases add up
  bool mostResultsFirst = false;     // as of holes: who has played more of them is ahead of who has played better

  // Company: who may take part, how often each posts a result in a phase, and what it is.
  std::vector<Companion> (*company)(const World& world,
                                    const Contest& contest) = nullptr;  // accounts without a password
  int resultsInPhase = 1;
  bool isKeen = false;  // company is in from the beginning, and each soon has a first result
  Result (*play)(const Contest& contest, const Companion& who, const Luck& luck) = nullptr;  // strokes from par

  bool (*isFull)(const Contest& contest) = nullptr;  // all places are taken
  // Who can survive the cut, beside being good enough: by default whoever has a result.
  bool (*canStay)(const Contest& contest, const Entrant& entrant) = nullptr;

  // What happened just now, for whatever the feature adds: events for those who are online, notices for the next start,
  // records of clubs. `UtcMilliseconds` is the time of the happening, though it may be long ago.
  void (*onPhase)(World& world, Contest& contest) = nullptr;  // it has begun, or the contest is over
  void (*onEntry)(World& world, Contest& contest, const Entrant& entrant) = nullptr;
  void (*onResult)(World& world, Contest& contest, const Entrant& entrant, const Result& posted) = nullptr;

  // The contest is over, and its prizes may still depend on who has taken part. Next they are given.
  void (*onEnd)(World& world, Contest& contest) = nullptr;

  // Gives a player what they have won: to the inbox, unless the feature has another way. Called at the end, once for
  // each player who has a place, though they may have won nothing; never for company.
  void (*award)(World& world, Contest& contest, const Winner& winner, Player& player) = nullptr;
};

// What they do when a kind doesn't say otherwise
Companion AsCompanion(const Player& player);
std::vector<Companion> AccountsWithoutPassword(const World& world, const Contest& contest);
Result StrokesFromPar(const Contest& contest, const Companion& who, const Luck& luck);  // nine holes

const ContestRules& RulesOf(const Contest& contest);  // `Kinds.cpp` has a line for each kind

// The usual way to give prizes, for an `award` that does more.
void PostPrizes(World& world, const Contest& contest, const Winner& winner, Player& player);
