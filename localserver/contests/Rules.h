#pragma once
#include <string_view>

#include "contests/Contest.h"

namespace localserver {

class World;
struct Player;

// A bot in a contest.
struct Bot {
  std::string id, group;
  double overPar = 0;      // strokes in eighteen holes, on average
  std::int64_t since = 0;  // when they joined their group
};

// Random numbers that are the same in each run for a contest, player and result. Each use has a name of its own.
class Luck {
 public:
  Luck(const Contest& contest, const std::string& who, int result = 0);
  double Share(std::string_view use) const;        // uniform from 0 to 1
  double NormalValue(std::string_view use) const;  // normal distribution, deviation 1

 private:
  std::uint64_t seed;
};

struct Winner {
  Standing standing;
  std::vector<Prize> prizes;  // this winner's share
};

enum class Several { Best, Sum, First };  // which of an entrant's results in a phase counts

// The rules of one kind of contest. The defaults suit most kinds.
struct ContestRules {
  bool lowestWins = true;
  Several several = Several::Best;
  bool onlyLastPhaseCounts = false;  // otherwise the phases add up
  bool mostResultsFirst = false;     // more results beat better ones, e.g. more holes played

  // Bots: who may take part, how many results each posts in a phase, and which.
  std::vector<Bot> (*bots)(const World& world,
                           const Contest& contest) = nullptr;  // default: accounts without a password
  int resultsInPhase = 1;
  bool isKeen = false;  // bots enter at once and soon post a first result
  Result (*play)(const Contest& contest, const Bot& who, const Luck& luck) = nullptr;  // default: StrokesFromPar

  bool (*isFull)(const Contest& contest) = nullptr;  // default: all places are taken
  // An additional condition for surviving the cut; by default a result is enough.
  bool (*canStay)(const Contest& contest, const Entrant& entrant) = nullptr;

  // Callbacks for what a feature adds, such as events, notices and club records. During a call `UtcMilliseconds`
  // returns the time when it happened, which may be long ago.
  void (*onPhase)(World& world, Contest& contest) = nullptr;  // a phase has begun, or the contest is over
  void (*onEntry)(World& world, Contest& contest, const Entrant& entrant) = nullptr;
  void (*onResult)(World& world, Contest& contest, const Entrant& entrant, const Result& posted) = nullptr;

  // Called when the contest is over, before the prizes are given, so that the prizes can still be changed.
  void (*onEnd)(World& world, Contest& contest) = nullptr;

  // Gives a player their prizes; by default they go to the inbox. Called at the end for each player with a place, even
  // if they have won nothing, but never for bots.
  void (*award)(World& world, Contest& contest, const Winner& winner, Player& player) = nullptr;
};

// Defaults for the rules above
Bot AsBot(const Player& player);
std::vector<Bot> AccountsWithoutPassword(const World& world, const Contest& contest);
Result StrokesFromPar(const Contest& contest, const Bot& who, const Luck& luck);  // nine holes

const ContestRules& RulesOf(const Contest& contest);  // `Kinds.cpp` has a line for each kind

// The default `award`, for kinds whose own one does more.
void PostPrizes(World& world, const Contest& contest, const Winner& winner, Player& player);

}  // namespace localserver
