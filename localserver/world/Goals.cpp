#include "Goals.h"

#include <algorithm>

#include "Achievements.h"
#include "Prepared.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"

namespace {

constexpr long long kGoalDay = 24 * 3'600'000ll, kGoalWeek = 7 * kGoalDay;
constexpr const char *kGoalsReply = "GetPlayerGoals", *kMilestonesReply = "GetPlayerGoalMilestones";

void ClearStars(pugi::xml_node week) {
  Set(week, "CurrentProgress", 0);
  for (auto claim : week.child("ClaimedMilestone").attributes()) claim.set_value(0);
}

void ClearProgress(const World& world, Player& player) {
  ClearStars(Kept(world, player, kMilestonesReply));
  for (const auto list : Kept(world, player, kGoalsReply).child("Goals").children()) {
    for (const auto goal : list.children()) ClearGoal(goal);
  }
}

// The sample's week is half played. A new player gets its goals with nothing done.
pugi::xml_node KeptOfWeek(const World& world, Player& player, const char* operation) {
  if (!player.hasPast && !player.replies.contains(operation)) ClearProgress(world, player);
  return Kept(world, player, operation);
}

}  // namespace

bool BeginNextPeriod(pugi::xml_attribute end, long long period) {
  const long long late = UtcMilliseconds() - end.as_llong();
  if (end.as_llong() == 0 || late < 0) return false;
  end.set_value(end.as_llong() + (late / period + 1) * period);
  return true;
}

void ClearGoal(pugi::xml_node goal) {
  Set(goal, "Progress", 0);
  Set(goal, "IsClaimed", false);
}

pugi::xml_node GoalsOf(const World& world, Player& player) {
  const auto reply = KeptOfWeek(world, player, kGoalsReply);
  const auto lists = reply.child("Goals");
  BeginNextPeriod(lists.attribute("UtcWeekEnd"), kGoalWeek);
  for (const auto& [list, period] :
       {std::pair{"DailyGoals", kGoalDay}, {"WeeklyGoals", kGoalWeek}, {"EventGoals", kGoalWeek}}) {
    for (const auto goal : lists.child(list).children()) {
      if (!BeginNextPeriod(goal.attribute("UtcActiveTo"), period)) continue;
      if (WaitsToBeCollected(goal)) CollectGoal(world, player, goal);
      ClearGoal(goal);
    }
  }
  return reply;
}

pugi::xml_node MilestonesOf(const World& world, Player& player) {
  const auto reply = KeptOfWeek(world, player, kMilestonesReply);
  if (!reply.attribute("IsFte").as_bool() && BeginNextPeriod(reply.attribute("UtcEndTime"), kGoalWeek))
    ClearStars(reply);
  return reply;
}

void EndFirstGoalsIfDone(const World& world, Player& player) {
  const auto week = MilestonesOf(world, player);
  const int last = week.child("Milestones").last_child().attribute("Milestone").as_int();
  if (!week.attribute("IsFte").as_bool() || week.child("ClaimedMilestone").attribute("NONE").as_int() < last) return;
  for (const std::string operation : {kGoalsReply, kMilestonesReply}) {
    if (auto usual = LoadPrepared(world, nullptr, "game/" + operation)) player.replies[operation] = std::move(*usual);
  }
  ClearProgress(world, player);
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

bool WaitsToBeCollected(const pugi::xml_node& goal) {
  return IsGoalReached(goal) && !goal.attribute("IsClaimed").as_bool();
}

int CollectGoal(const World& world, Player& player, pugi::xml_node goal) {
  Set(goal, "IsClaimed", true);
  const auto& definitions = Definitions(world.data / "media/goals.xml");
  const auto definition = definitions.child("goals").find_child_by_attribute("id", goal.attribute("GoalType").value());
  const int earned = definition.attribute("points").as_int();
  const auto week = MilestonesOf(world, player);
  Set(week, "CurrentProgress", week.attribute("CurrentProgress").as_int() + earned);
  AddToAchievement(world, player, "STARS_EARNED", earned);
  return week.attribute("CurrentProgress").as_int();
}

void SetGoalProgress(Player& player, pugi::xml_node goal, int progress) {
  if (IsGoalReached(goal)) return;
  Set(goal, "Progress", std::min(progress, goal.attribute("RequiredProgress").as_int(1)));
  if (!IsGoalReached(goal)) return;
  player.events.push_back(Begin(kGoalProgress) + " AchievementId=\"" + std::string(goal.attribute("GoalType").value()) +
                          "\"/>");
}

void AdvanceGoals(const World& world, Player& player, const std::string& type) {
  for (const auto goal : EachGoal(world, player)) {
    if (goal.attribute("GoalType").value() == type)
      SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
}
