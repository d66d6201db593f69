#include <algorithm>
#include <string>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Achievements.h"
#include "world/Boosts.h"
#include "world/Goals.h"
#include "world/Prepared.h"
#include "world/Purse.h"
#include "world/Rewards.h"

namespace {

bool IsCollected(const pugi::xml_node& goal) { return goal.attribute("IsClaimed").as_bool(); }

// The rewards of the milestones reached that the player hasn't had yet, as far as their membership goes. A milestone
// lists its rewards in the order of the memberships.
std::vector<pugi::xml_node> RewardsDue(const GameCall& call) {
  const auto week = MilestonesOf(call.world, *call.player);
  std::vector<pugi::xml_node> due;
  for (const auto milestone : week.child("Milestones").children()) {
    const int stars = milestone.attribute("Milestone").as_int();
    if (stars > week.attribute("CurrentProgress").as_int()) break;
    auto level = milestone.child("Memberships").first_child();
    for (int i = 0; level && i <= static_cast<int>(MembershipOf(*call.player)); ++i, level = level.next_sibling()) {
      const auto claim = week.child("ClaimedMilestone").attribute(level.attribute("Membership").value());
      if (claim.as_int() < stars) due.push_back(level);
    }
  }
  return due;
}

// The level of an achievement that has been reached and not yet been rewarded, if any.
pugi::xml_node NextLevel(const pugi::xml_node& progress, const pugi::xml_document& definitions) {
  const auto achievement =
      definitions.child("achievements").find_child_by_attribute("id", progress.attribute("Id").value());
  const std::string next = std::to_string(progress.attribute("LevelClaimed").as_int() + 1);
  const auto level = achievement.child("levels").find_child_by_attribute("id", next.c_str());
  return IsLevelReached(level, progress) ? level : pugi::xml_node();
}

void AddToHistory(const GameCall& call, const pugi::xml_node& progress, const pugi::xml_node& level) {
  const auto achievement = level.parent().parent();
  auto history = ChildOrNew(call.Kept("GetPlayerBadges"), "Achievements");
  auto entry = history.find_child_by_attribute("Id", progress.attribute("Id").value());
  if (!entry) {
    entry = history.append_child("e");
    Set(entry, "Id", progress.attribute("Id").value());
    Set(entry, "Name", achievement.attribute("name").value());
    for (const auto listed : level.parent().children()) {
      const auto step = ChildOrNew(entry, "Levels").append_child("e");
      Set(step, "Level", listed.attribute("id").as_int());
      Set(step, "Amount", listed.attribute("progress").as_int());
    }
  }
  Set(entry, "HighestLevel", level.attribute("id").as_int());
  Set(entry, "HighestAmount", progress.attribute("LevelProgress").as_llong());
  Set(entry, "UtcClaimed", static_cast<long long>(UtcMilliseconds()));
}

// Gives the level's reward and writes it down as the reply's child.
void RewardLevel(const GameCall& call, pugi::xml_node progress, const pugi::xml_node& level, pugi::xml_node parent) {
  const auto given = level.child("rewards").child("reward");
  auto reward = parent.append_child("Reward");
  Set(reward, "Type", given.attribute("type").value());
  Set(reward, "Code", given.attribute("code").value());
  Set(reward, "Quantity", given.attribute("quantity").as_int(1));
  Grant(call.world, *call.player, reward);
  Set(progress, "LevelClaimed", level.attribute("id").as_int());
  AddToHistory(call, progress, level);
}

}  // namespace

// The reply was prepared as the caller's own, and before goals and weeks had the chance to begin anew.
void AnswerWith(pugi::xml_node response, const pugi::xml_node& kept) {
  response.remove_children();
  for (const auto attribute : kept.attributes()) Set(response, attribute.name(), attribute.value());
  for (const auto child : kept.children()) response.append_copy(child);
}

void TellWhatIsReady(GameCall& call, pugi::xml_node response) {
  const auto& definitions = LoadAchievements(call.world);
  const auto achievements = call.Kept("GetPlayerAchievementProgress").child("Achievements").children();
  const auto goals = EachGoal(call.world, *call.player);
  Set(response, "IsGoalsReadyToClaim", std::ranges::any_of(goals, WaitsToBeCollected));
  Set(response, "IsAllMilestoneGoalsComplete", std::ranges::all_of(goals, IsCollected));
  Set(response, "IsMilestoneReadyToClaim", !RewardsDue(call).empty());
  Set(response, "IsAchievementsReadyToClaim",
      std::any_of(achievements.begin(), achievements.end(),
                  [&](const pugi::xml_node& progress) { return bool(NextLevel(progress, definitions)); }));
}

void GetPlayerGoals(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, GoalsOf(call.world, *call.player));
}

void GetPlayerGoalMilestones(GameCall& call, pugi::xml_node response) {
  GoalsOf(call.world, *call.player);  // those that have ended pay their stars first
  AnswerWith(response, MilestonesOf(call.world, *call.player));
  TellWhatIsReady(call, response);
}

void GetPlayerBadges(GameCall& call, pugi::xml_node response) {
  Player& owner = call.Parameter("UserId").empty() ? *call.player : call.OtherPlayer("UserId");
  AnswerWith(response, Kept(call.world, owner, "GetPlayerBadges"));
}

void RedeemPlayerGoal(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("GoalId");
  const auto goal = GoalsOf(call.world, *call.player).find_node([&](const pugi::xml_node& node) {
    return node.attribute("GoalId").value() == id;
  });
  if (!goal || !WaitsToBeCollected(goal)) throw GameError{kNotFound, "no finished goal " + id};
  Set(response, "CurrentProgress", CollectGoal(call.world, *call.player, goal));
  TellWhatIsReady(call, response);
}

// Gives all that is due, also of other milestones than the one that is named: a new member has missed several.
void RedeemPlayerGoalMilestone(GameCall& call, pugi::xml_node response) {
  const auto starsOf = [](const pugi::xml_node& level) -> std::string {
    return level.parent().parent().attribute("Milestone").value();
  };
  const auto due = RewardsDue(call);
  const std::string asked = call.Parameter("Milestone");
  if (!std::ranges::count(due, asked, starsOf)) throw GameError{kNotFound, "no milestone to redeem at " + asked};

  const auto claims = MilestonesOf(call.world, *call.player).child("ClaimedMilestone");
  auto rewards = response.append_child("Rewards");
  for (const auto& level : due) {
    auto milestone = rewards.find_child_by_attribute("Milestone", starsOf(level).c_str());
    if (!milestone) Set(milestone = rewards.append_child("e"), "Milestone", starsOf(level));
    Grant(call.world, *call.player, ChildOrNew(milestone, "Memberships").append_copy(level).child("Reward"));
    Set(claims, level.attribute("Membership").value(), starsOf(level));
  }
  EndFirstGoalsIfDone(call.world, *call.player);
}

void RedeemAchievementRewards(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("AchievementId");
  const auto& definitions = LoadAchievements(call.world);
  const auto progress =
      call.Kept("GetPlayerAchievementProgress").child("Achievements").find_child_by_attribute("Id", id.c_str());
  const auto level = NextLevel(progress, definitions);
  if (!level) throw GameError{kNotFound, "no level to redeem of " + id};
  RewardLevel(call, progress, level, response);
  Set(response, "Level", level.attribute("id").as_int());
  TellWhatIsReady(call, response);
}

void RedeemAllAchievementRewards(GameCall& call, pugi::xml_node response) {
  const auto& definitions = LoadAchievements(call.world);
  auto rewards = response.append_child("Rewards");
  for (const auto progress : call.Kept("GetPlayerAchievementProgress").child("Achievements").children()) {
    if (!NextLevel(progress, definitions)) continue;
    auto achievement = rewards.append_child("e");
    Set(achievement, "Achievement", progress.attribute("Id").value());
    auto levels = achievement.append_child("RedeemedLevels");
    while (const auto level = NextLevel(progress, definitions)) {
      auto redeemed = levels.append_child("e");
      Set(redeemed, "Level", level.attribute("id").as_int());
      RewardLevel(call, progress, level, redeemed);
    }
  }
  TellWhatIsReady(call, response);
}
