#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "common/KeptDocument.h"

// Whatever players do against each other by the clock: a tournament, a week of a league, a shootout, a battle of two
// clubs, a game in a room. It goes through phases, has entrants whose results make a ranking, and gives prizes.

enum class WayOn {
  Everybody,  // who has played
  Best,       // of each group, so many or so many per cent
  Winners,    // of the pairs in which the entrants sit
  Close       // to the best of each group, by so many points
};

struct Phase {
  std::string name;        // "round2"
  std::int64_t lasts = 0;  // milliseconds
  bool takesEntrants = false, takesResults = false;
  bool endsWhenFull = false;    // as soon as all places are taken
  bool isSecondChance = false;  // only who enters in it plays; who is in already waits for the next one
  bool goesOn = false;          // with the results of the phase before, which are its own
  WayOn wayOn = WayOn::Everybody;
  int stay = 0;            // with WayOn::Best and WayOn::Close
  bool isPercent = false;  // that number
};

// What an entrant has in one phase.
struct Result {
  int begun = 0;  // games that were begun for it, where the feature counts them
  int count = 0;  // of the results that were posted; 0: none yet
  long long score = 0;
  std::string card;       // what the feature wants to know of it later, for instance the strokes of each hole
  std::int64_t time = 0;  // of the one that counts
};

struct Entrant {
  std::string id;               // of a player, or of whatever else the rules let in
  std::string group;            // a division, tier, section or club; each group has a ranking of its own
  int seat = 0;                 // 0 plays 1, 2 plays 3; then the winners of these, and so on
  int since = 0;                // the phase in which they came, or came back
  int outAfter = -1;            // the phase that they didn't survive
  std::vector<Result> results;  // by phase

  bool IsIn() const { return outAfter < 0; }
};

// An entrant's place in the ranking of their group. Who is level shares a place, and the next one is left out.
struct Standing {
  const Entrant* entrant = nullptr;
  int place = 0;  // 0: no result yet
  long long score = 0;
};

// For these places, of one group or of each. `reward` is what `Grant` reads: Type, Code and Quantity.
struct Prize {
  int first = 1, last = 1;
  std::string group;
  std::string type, code;
  long long quantity = 0;
};

// For who enters that group, or any.
struct Fee {
  std::string group;
  int amount = 0;
  std::string balance = "Credits";  // or "Coins"
};

// What company is going to do in this phase. It follows from the contest, so it isn't kept.
struct Moment {
  std::int64_t time = 0;
  std::string who, group;
  double overPar = 0;
  int result = -1;  // which of theirs; -1: they enter
};

struct Contest {
  std::string id;    // as clients know it
  std::string kind;  // which rules it has: `Kinds.cpp`
  std::string plan;  // the entry of the schedule that it comes from; empty: somebody asked for it
  std::string name;
  int number = 0;  // among those of its plan
  std::vector<Phase> phases;
  int phase = -1;                    // -1: about to begin, phases.size(): over
  std::int64_t begins = 0;           // as it was planned
  std::vector<std::int64_t> starts;  // of the phases up to this one; when it is over, the end is the last
  std::int64_t kept = 0;             // how long it is remembered when it is over
  int places = 0;                    // 0: no limit
  int company = 0;                   // how many of them take part
  std::vector<Fee> fees;
  std::vector<Prize> prizes;
  std::vector<Entrant> entrants;  // in the order in which they came
  KeptDocument record;            // the feature's own, first of all what the schedule says there

  // Of the server's own accord
  std::vector<Moment> ahead;      // the next one last
  std::int64_t companyUntil = 0;  // the last moment that has passed
  bool isChanged = true;          // since it was written to the world's file

  bool IsComing() const { return phase < 0; }
  bool IsOver() const { return phase >= static_cast<int>(phases.size()); }
  bool IsOn() const { return !IsComing() && !IsOver(); }
  const Phase* Now() const { return IsOn() ? &phases[static_cast<std::size_t>(phase)] : nullptr; }
  std::int64_t StartOf(std::size_t phase) const;  // as it was, or as it is planned
  std::int64_t End() const { return StartOf(phases.size()); }
  const Entrant* Find(const std::string& id) const;
  Entrant* Find(const std::string& id);
  std::vector<std::string> Groups() const;
};
