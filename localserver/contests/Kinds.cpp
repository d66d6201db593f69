/*
 * Links the `kind` text of a contest to the rules that the other contest code asks for through
 * `RulesOf`. A contest without a kind gets the plain defaults of `ContestRules`, while an unknown
 * kind throws and doesn't fall back to them.
 */
#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "contests/Rules.h"
#include "game/CoinLeague.h"
#include "rooms/VenueGames.h"
#include "world/Clashes.h"
#include "world/ClubWeek.h"
#include "world/ShootoutRecords.h"
#include "world/TournamentRecords.h"
#include "world/TurfWars.h"

namespace localserver {

namespace {

struct Kind {
  std::string_view name;
  // `RulesOf` passes this reference on, so callers see the feature's own object and not a copy.
  const ContestRules& rules;
};

constexpr ContestRules kUsualRules;

const Kind kKinds[] = {
    {"", kUsualRules},
    {"clash", kClashRules},
    {"clubBattle", kBattleRules},
    {"clubExperience", kClubExperienceRules},
    {"clubGoal", kClubGoalRules},
    {"league", kLeagueRules},
    {"shootout", kShootoutRules},
    {"tournament", kTournamentRules},
    {"turfWar", kTurfWarRules},
    {"venueGame", kVenueGameRules},
    {"venueWeek", kVenueWeekRules},
};

}  // namespace

const ContestRules& RulesOf(const Contest& contest) {
  const auto* kind = std::ranges::find(kKinds, contest.kind, &Kind::name);
  if (kind == std::end(kKinds))
    throw std::out_of_range("the contest \"" + contest.name + "\" is of no kind that there is: " + contest.kind);
  return kind->rules;
}

}  // namespace localserver
