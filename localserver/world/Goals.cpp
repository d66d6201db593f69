/*
 * Keeps a player's goals and weekly stars current at the moment they are read; no timer runs here.
 * Both live in kept replies, one for goals and one for milestones. GoalsOf closes the weeks that
 * have passed and restarts expired goals, and MilestonesOf and EachGoal go through it first.
 * Progress set on a goal leads to an event once the goal is reached; CollectGoal then turns it
 * into stars, and stars make milestone rewards due.
 */
#include "Goals.h"

#include <algorithm>

#include "Achievements.h"
#include "Boosts.h"
#include "Inbox.h"
#include "Prepared.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"

namespace localserver {

namespace {

constexpr long long kGoalDay = 24 * 3'600'000ll, kGoalWeek = 7 * kGoalDay;
constexpr const char *kGoalsReply = "GetPlayerGoals", *kMilestonesReply = "GetPlayerGoalMilestones";

// The claims hold, for each membership, the star count of the last claimed milestone. At 0, all
// milestones can be earned again.
void ClearStars(pugi::xml_node week) {
  Set(week, "CurrentProgress", 0);
  for (auto claim : week.child("ClaimedMilestone").attributes()) claim.set_value(0);
}

void ClearProgress(const World& world, Player& player) {
  ClearStars(Kept(world, player, kMilestonesReply));
  for (auto list : Kept(world, player, kGoalsReply).child("Goals").children()) {
    for (const auto goal : list.children()) ClearGoal(goal);
    // Only guests keep this goal. In a list without it the search gives null, and removing null
    // does nothing.
    if (!player.IsGuest()) list.remove_child(list.find_child_by_attribute("GoalType", "FTE_SAVE_JEX_ACCOUNT"));
  }
}

// New players get the sample data's goals without the progress.
pugi::xml_node KeptOfWeek(const World& world, Player& player, const char* operation) {
  // This has to be asked before Kept is called, because a missing reply is the sign of the first
  // use.
  if (!player.hasPast && !player.replies.contains(operation)) ClearProgress(world, player);
  return Kept(world, player, operation);
}

// Unclaimed rewards of reached milestones, up to the player's membership. Milestones list their rewards in the order of
// the memberships.
std::vector<pugi::xml_node> RewardsDue(const Player& player, const pugi::xml_node& week) {
  std::vector<pugi::xml_node> due;
  for (const auto milestone : week.child("Milestones").children()) {
    const int stars = milestone.attribute("Milestone").as_int();
    // Relies on milestones in ascending order: the first one out of reach ends the search.
    if (stars > week.attribute("CurrentProgress").as_int()) break;
    auto level = milestone.child("Memberships").first_child();
    // The membership's number is the last index that counts, so a value of 1 gives the first two
    // levels of a milestone.
    for (int i = 0; level && i <= static_cast<int>(MembershipOf(player)); ++i, level = level.next_sibling()) {
      const auto claim = week.child("ClaimedMilestone").attribute(level.attribute("Membership").value());
      // With 25 stars, a claim of 10 and milestones at 10, 20 and 30, only the one at 20 is due.
      if (claim.as_int() < stars) due.push_back(level);
    }
  }
  return due;
}

// The requirements come from the current sample data, which may have changed since the goal was given.
void BeginAnew(const World& world, pugi::xml_node goal) {
  const auto usual = LoadPrepared(world, nullptr, std::string("game/") + kGoalsReply);
  const std::string id = goal.attribute("GoalId").value();
  const auto today = usual->find_node([&](const pugi::xml_node& one) { return one.attribute("GoalId").value() == id; });
  // A goal that the sample data no longer has, or has without settings, keeps its own and is
  // merely cleared.
  if (const auto settings = today.child("Replacements")) {
    goal.remove_child(settings.name());
    goal.append_copy(settings);
    Set(goal, "RequiredProgress", today.attribute("RequiredProgress").as_int(1));
  }
  ClearGoal(goal);
}

// Restarts all goals that have expired by `until`. Reached goals earn their stars first.
void EndGoals(const World& world, Player& player, const pugi::xml_node& lists, std::int64_t until) {
  for (const auto& [list, period] :
       {std::pair{"DailyGoals", kGoalDay}, {"WeeklyGoals", kGoalWeek}, {"EventGoals", kGoalWeek}}) {
    for (const auto goal : lists.child(list).children()) {
      const auto end = goal.attribute("UtcActiveTo");
      // The comparison with `until` must come first, since BeginNextPeriod already moves the end.
      // It moves it past the present and not just past `until`, so a goal restarts once, however
      // many periods were missed.
      if (end.as_llong() > until || !BeginNextPeriod(end, period)) continue;
      // Collecting comes before the restart, which wipes the progress that earned the stars.
      if (WaitsToBeCollected(goal)) CollectGoal(world, player, goal);
      BeginAnew(world, goal);
    }
  }
}

// Uncollected rewards are sent as a message, by the membership at the end of the week.
void EndWeekOfStars(const World& world, Player& player, const pugi::xml_node& week, std::int64_t end) {
  pugi::xml_document rewards;
  {
    // `then` lasts only to the end of this block, so it covers the choice of rewards but not the
    // message posted below.
    const TimeOf then(end);
    for (const auto& level : RewardsDue(player, week)) rewards.append_copy(level.child("Reward")).set_name("e");
  }
  // Bots get no message, but their stars are cleared like everybody's.
  if (rewards.first_child() && !player.IsBot())
    PostRewards(world, player, "Your goals of the week", "The week is over, and your stars have earned this.", rewards);
  ClearStars(week);
}

}  // namespace

// Moves the end by whole periods until it lies in the future. If a daily goal ended two and a half
// days ago, late / period is 2, and the end moves by 3 days to half a day from now. An end of 0,
// or a missing one, means that nothing expires.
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

// Stars count for the week in which their goals end. New players' first goals aren't tied to weeks.
pugi::xml_node GoalsOf(const World& world, Player& player) {
  const auto reply = KeptOfWeek(world, player, kGoalsReply), week = KeptOfWeek(world, player, kMilestonesReply);
  const auto lists = reply.child("Goals");
  auto end = lists.attribute("UtcWeekEnd");
  // Weekly goals take the end of the list, so that they expire together with the week of stars.
  for (const auto goal : lists.child("WeeklyGoals").children()) Set(goal, "UtcActiveTo", end.value());
  // Runs once for each week missed. An end of 0 must not enter the loop, which would otherwise
  // count up from 1970.
  while (end.as_llong() && end.as_llong() <= UtcMilliseconds()) {
    // Goals first, then the stars: what they earn here still belongs to the week that is closed
    // next.
    EndGoals(world, player, lists, end.as_llong());
    if (!week.attribute("IsFte").as_bool()) EndWeekOfStars(world, player, week, end.as_llong());
    end.set_value(end.as_llong() + kGoalWeek);
  }
  // Catches goals that have expired since the last end of a week, such as daily ones.
  EndGoals(world, player, lists, UtcMilliseconds());
  Set(week, "UtcEndTime", end.value());
  return reply;
}

pugi::xml_node MilestonesOf(const World& world, Player& player) {
  GoalsOf(world, player);  // expired goals earn their stars first
  return KeptOfWeek(world, player, kMilestonesReply);
}

std::vector<pugi::xml_node> MilestoneRewardsDue(const World& world, Player& player) {
  return RewardsDue(player, MilestonesOf(world, player));
}

void EndFirstGoalsIfDone(const World& world, Player& player) {
  const auto week = MilestonesOf(world, player);
  const int last = week.child("Milestones").last_child().attribute("Milestone").as_int();
  // Only the claim under "NONE" is compared with the last milestone.
  if (!week.attribute("IsFte").as_bool() || week.child("ClaimedMilestone").attribute("NONE").as_int() < last) return;
  // Replacing the replies destroys the nodes behind `week`, so it must not be used from here on.
  for (const std::string operation : {kGoalsReply, kMilestonesReply}) {
    if (auto usual = LoadPrepared(world, nullptr, "game/" + operation)) player.replies[operation] = std::move(*usual);
  }
  ClearProgress(world, player);
}

// The results are handles into the kept reply, so changes to them are changes to the player's
// goals.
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

// A goal without a required number is reached at the first step.
bool IsGoalReached(const pugi::xml_node& goal) {
  return goal.attribute("Progress").as_int() >= goal.attribute("RequiredProgress").as_int(1);
}

bool WaitsToBeCollected(const pugi::xml_node& goal) {
  return IsGoalReached(goal) && !goal.attribute("IsClaimed").as_bool();
}

// Doesn't check whether the goal is reached or already claimed; WaitsToBeCollected tells that. A
// type without a definition earns 0 stars.
int CollectGoal(const World& world, Player& player, pugi::xml_node goal) {
  Set(goal, "IsClaimed", true);
  const auto& definitions = Definitions(world.data / "media/goals.xml");
  const auto definition = definitions.child("goals").find_child_by_attribute("id", goal.attribute("GoalType").value());
  const int earned = definition.attribute("points").as_int();
  // Not through MilestonesOf: GoalsOf itself calls this function while it ends goals, and would
  // start over inside its own loop.
  const auto week = KeptOfWeek(world, player, kMilestonesReply);
  Set(week, "CurrentProgress", week.attribute("CurrentProgress").as_int() + earned);
  AddToAchievement(world, player, "STARS_EARNED", earned);
  return week.attribute("CurrentProgress").as_int();
}

// A reached goal is left alone, so the client hears of it only once. Progress stops at the
// requirement: 7 of 5 is stored as 5.
void SetGoalProgress(Player& player, pugi::xml_node goal, int progress) {
  if (IsGoalReached(goal)) return;
  Set(goal, "Progress", std::min(progress, goal.attribute("RequiredProgress").as_int(1)));
  if (!IsGoalReached(goal)) return;
  player.events.push_back(Begin(kGoalProgress) + " AchievementId=\"" + std::string(goal.attribute("GoalType").value()) +
                          "\"/>");
}

// All goals of this type advance, in whatever list they are.
void AdvanceGoals(const World& world, Player& player, const std::string& type) {
  for (const auto goal : EachGoal(world, player)) {
    if (goal.attribute("GoalType").value() == type)
      SetGoalProgress(player, goal, goal.attribute("Progress").as_int() + 1);
  }
}

}  // namespace localserver
