/*
 * Provides what the club tabs have in common: goal definitions cached in GoalsConfig, a rule for
 * goals that need a game, and the logging of page visits.
 */
#include "clubs/goals/ClubGoals.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "progression/goals/GoalRules.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/RewardSection.h"
#include "services/EventLogic.h"

namespace ClubGoals {
RoutineOf<bool> LoadDefinitions(Ref<BaseCommand> tab) {
  // Definitions that are already there are reused without a download. After a failed load the
  // optional stays empty, so this returns false and the next call tries again.
  if (!GoalsConfig::Defs().countryClubGoalDefs) {
    co_await RewardSection::LoadDefinitions<GoalsConfig::File>(
        tab, "CountryClubGoals.xml", "Loading Country Club Goals",
        [](GoalsConfig::File file) { GoalsConfig::Defs().countryClubGoalDefs = std::move(file.goalDefs); });
  }
  co_return GoalsConfig::Defs().countryClubGoalDefs.has_value();
}

bool NeedsGame(const PlayerGoal& goal) {
  constexpr std::string_view ofClubsAlone[] = {"DAILY_SCORE_BIRDIES_ON_COURSE", "DAILY_SCORE_UNDER_PAR_ON_COURSE",
                                               "WEEKLY_SCORE_UNDER_PAR_ON_COURSE", "WEEKLY_SCORE_BIRDIES_ON_COURSE"};
  // The general rule is asked first, and the four types above are added to it. They are compared
  // in full, so a new course goal for clubs has to be listed there.
  return GoalRules::NeedsGame(goal) || std::ranges::find(ofClubsAlone, goal.goalType) != std::end(ofClubsAlone);
}

void ReportPage(const CountryClubData& club, const std::string& page) {
  // The club's tier is derived from its experience level at the time of the visit.
  EventLogic::LogEvent("Navigation", "CountryClub", page, CCLogic::GetClubTier(club.experienceLevel), {},
                       CCLogic::GetEventClubData());
}
}  // namespace ClubGoals
