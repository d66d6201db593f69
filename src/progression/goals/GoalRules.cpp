/*
 * Chooses the goals for the list and turns a goal's replacements into the setup of a round. The
 * replacements serve as key and value settings here, the same pairs that fill the placeholders in
 * the goal's text. Nothing is stored between calls, and the goal data passed in stays unchanged.
 */
#include "progression/goals/GoalRules.h"

#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/GetCourseListRequest.h"
#include "progression/rewards/RewardSection.h"
#include "state/devices/SwingDeviceManager.h"

namespace GoalRules {
std::vector<PlayerGoal> ShownGoals(const GoalData& data) {
  std::vector<PlayerGoal> shown = data.fteGoals;
  // The flags are set on copies; the caller's data keeps its own.
  for (PlayerGoal& goal : shown) goal.fte = true;
  if (!shown.empty()) return shown;

  shown = data.eventGoals;
  shown.insert(shown.end(), data.dailyGoals.begin(), data.dailyGoals.end());
  for (const PlayerGoal& goal : data.weeklyGoals) shown.emplace_back(goal).weekly = true;
  return shown;
}

bool NeedsGame(const PlayerGoal& goal) {
  constexpr std::string_view types[] = {"WEEKLY_SCORE_CTTH_COURSE",
                                        "DAILY_PLAY_ROUND",
                                        "WEEKLY_ONE_PUTTS_ON_COURSE",
                                        "WEEKLY_GET_BIRDIE_STREAK",
                                        "DAILY_PLAY_RANKED_STROKE_PLAY_COURSE",
                                        "WEEKLY_FINISH_COURSE_WITH_PUTTS",
                                        "WEEKLY_SCORE_STROKE_PLAY_COURSE",
                                        "DAILY_PLAY_CTTH_COURSE"};
  return std::ranges::find(types, goal.goalType) != std::end(types);
}

// The default stands in for a missing key only; a key with an empty value gives the empty value.
static std::string Setting(const PlayerGoal& goal, std::string_view name, const char* otherwise = "") {
  const auto* replacement = FindFirst(goal.replacements, &PlayerGoal::Replacement::key, name);
  return replacement ? replacement->value : otherwise;
}

Ref<GameSetupRequest> CreateGameSetup(const PlayerGoal& goal, const GetCourseListResponse& courses) {
  const std::string courseId = Setting(goal, "CourseId");
  if (courseId.empty()) return nullptr;
  const auto request = RewardSection::RankedRoundOn(courseId);
  if (Setting(goal, "GameType") == "SkillChallenge") {
    const CourseOfferData* course = FindFirst(courses.courseData, &CourseOfferData::courseId, courseId);
    // Without the course there is no tournament id to ask for, so no setup is made.
    if (!course) return nullptr;
    request->gameType = GameType::SkillChallenge;
    request->holes = "front_9";
    request->tournamentId = course->GetTournamentId(SwingDeviceManager::swingDeviceMode());
  } else if (Setting(goal, "HoleCount", "18") != "18") {
    // HoleCount "9" with IsFront9 "True" gives front_9; without IsFront9 it gives back_9. A
    // missing HoleCount counts as 18 and leaves the holes as RankedRoundOn set them.
    request->holes = EqualsIgnoringCase(Setting(goal, "IsFront9"), "true") ? "front_9" : "back_9";
  }
  return request;
}
}  // namespace GoalRules
