#include "Goals.h"

#include <algorithm>

#include "Prepared.h"
#include "common/Xml.h"

namespace {

constexpr long long kGoalDay = 24 * 3'600'000ll, kGoalWeek = 7 * kGoalDay;

// Answers whether the time had run out.
bool BeginNextPeriod(pugi::xml_attribute end, long long period) {
  const long long late = UtcMilliseconds() - end.as_llong();
  if (end.as_llong() == 0 || late < 0) return false;
  end.set_value(end.as_llong() + (late / period + 1) * period);
  return true;
}

}  // namespace

pugi::xml_node GoalsOf(const World& world, Player& player) {
  const auto reply = Kept(world, player, "GetPlayerGoals");
  const auto lists = reply.child("Goals");
  BeginNextPeriod(lists.attribute("UtcWeekEnd"), kGoalWeek);
  for (const auto& [list, period] :
       {std::pair{"DailyGoals", kGoalDay}, {"WeeklyGoals", kGoalWeek}, {"EventGoals", kGoalWeek}}) {
    for (const auto goal : lists.child(list).children()) {
      if (!BeginNextPeriod(goal.attribute("UtcActiveTo"), period)) continue;
      Set(goal, "Progress", 0);
      Set(goal, "IsClaimed", false);
    }
  }
  return reply;
}

pugi::xml_node MilestonesOf(const World& world, Player& player) {
  const auto reply = Kept(world, player, "GetPlayerGoalMilestones");
  if (!reply.attribute("IsFte").as_bool() && BeginNextPeriod(reply.attribute("UtcEndTime"), kGoalWeek)) {
    Set(reply, "CurrentProgress", 0);
    for (auto claim : reply.child("ClaimedMilestone").attributes()) claim.set_value(0);
  }
  return reply;
}

std::vector<pugi::xml_node> EachGoal(const World& world, Player& player) {
  std::vector<pugi::xml_node> goals;
  for (const auto list : GoalsOf(world, player).child("Goals").children()) {
    goals.insert(goals.end(), list.begin(), list.end());
  }
  return goals;
}

std::string GoalSetting(const pugi::xml_node& goal, const char* name) {
  return goal.child("Replacements").find_child_by_attribute("Name", name).attribute("Value").value();
}

bool IsGoalReached(const pugi::xml_node& goal) {
  return goal.attribute("Progress").as_int() >= goal.attribute("RequiredProgress").as_int(1);
}

void SetGoalProgress(Player& player, pugi::xml_node goal, int progress) {
  if (IsGoalReached(goal)) return;
  Set(goal, "Progress", std::min(progress, goal.attribute("RequiredProgress").as_int(1)));
  if (!IsGoalReached(goal)) return;
  player.events.push_back("<e Code=\"186\" AchievementId=\"" + std::string(goal.attribute("GoalType").value()) +
                          "\"/>");
}

void AdvanceGoals(const World& world, Player& player, const std::string& type) {
  for (const auto goal : EachGoal(world, player)) {
    if (goal.attribute("GoalType").value() == type)
      SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
}
