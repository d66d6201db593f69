#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "common/KeptDocument.h"

namespace localserver {

// A contest is any timed competition between players: a tournament, a week of a league, a shootout, a battle of two
// clubs, a game in a room. It has phases, entrants whose results make a ranking, and prizes.

enum class Advancement {
  Everybody,  // all who have played go on to the next phase
  Best,       // the best of each group: `stay` entrants or per cent
  Winners,    // the winner of each pair
  Close       // all within `stay` points of the best of their group
};

struct Phase {
  std::string name;        // "round2"
  std::int64_t lasts = 0;  // milliseconds
  bool takesEntrants = false, takesResults = false;
  bool endsWhenFull = false;    // as soon as all places are taken
  bool isSecondChance = false;  // only players who enter in this phase play; the others wait for the next
  bool goesOn = false;          // takes over the results of the previous phase
  Advancement wayOn = Advancement::Everybody;
  int stay = 0;            // entrants, per cent or points, by `wayOn`
  bool isPercent = false;  // `stay` is a percentage
};

// An entrant's result in one phase.
struct Result {
  int begun = 0;  // games that were started, if the feature counts them
  int count = 0;  // number of results posted
  long long score = 0;
  std::string card;       // details for the feature, such as the strokes of each hole
  std::int64_t time = 0;  // time of the result that counts
};

struct Entrant {
  std::string id;               // user id of a player; other ids may take part, but win nothing
  std::string group;            // a division, tier, section or club; each group has a ranking of its own
  int seat = 0;                 // in a bracket 0 plays 1, 2 plays 3, then the winners play each other
  int since = 0;                // the phase of the last entry
  int outAfter = -1;            // phase of elimination; -1: still in
  std::vector<Result> results;  // by phase

  bool IsIn() const { return outAfter < 0; }
};

// An entrant's place in the ranking of their group. Equal entrants share a place, and the next place is left out.
struct Standing {
  const Entrant* entrant = nullptr;
  int place = 0;  // 0: no result yet
  long long score = 0;
};

// For each place from `first` to `last`, in one group or, if `group` is empty, in all.
struct Prize {
  int first = 1, last = 1;
  std::string group;
  std::string type, code;
  long long quantity = 0;
};

// For entering one group or, if `group` is empty, any.
struct Fee {
  std::string group;
  int amount = 0;
  std::string balance = "Credits";  // or "Coins"
};

// A planned action of a bot. It follows from the contest, so it isn't saved.
struct Moment {
  std::int64_t time = 0;
  std::string who, group;
  double overPar = 0;
  int result = -1;  // index of the result to post; -1: enters
};

struct Contest {
  std::string id;    // as clients know it
  std::string kind;  // selects the rules in `Kinds.cpp`
  std::string plan;  // id of the schedule's entry; empty: created on request
  std::string name;
  int number = 0;  // counts the contests of a plan
  std::vector<Phase> phases;
  int phase = -1;                    // -1: about to begin, phases.size(): over
  std::int64_t begins = 0;           // planned start
  std::vector<std::int64_t> starts;  // start of each phase so far; once over, also the end
  std::int64_t kept = 0;             // milliseconds until it is deleted once it is over
  int places = 0;                    // 0: no limit
  int bots = 0;                      // how many take part
  std::vector<Fee> fees;
  std::vector<Prize> prizes;
  std::vector<Entrant> entrants;  // in the order of entry
  KeptDocument record;            // the feature's own data, initially from the schedule

  // Internal state
  std::vector<Moment> ahead;         // planned actions, the next one last
  std::int64_t botsPlayedUntil = 0;  // time of the last action carried out
  bool isChanged = true;             // since it was written to the world's file

  bool IsComing() const { return phase < 0; }
  bool IsOver() const { return phase >= static_cast<int>(phases.size()); }
  bool IsOn() const { return !IsComing() && !IsOver(); }
  const Phase* Now() const { return IsOn() ? &phases[static_cast<std::size_t>(phase)] : nullptr; }
  std::int64_t StartOf(std::size_t phase) const;  // actual or planned
  std::int64_t End() const { return StartOf(phases.size()); }
  const Entrant* Find(const std::string& id) const;
  Entrant* Find(const std::string& id);
  std::vector<std::string> Groups() const;
};

}  // namespace localserver
