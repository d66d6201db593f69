/*
 * Keeps the goals that a player has as a club member, with their stars and milestones, inside the
 * player's kept replies. ClubGoalsOf brings the daily and weekly goals up to the present before it
 * returns them, and the other functions of the header reach the milestones or goals through it.
 * AdvanceClubGoal adds progress; a goal that becomes complete gives its stars, which are then held
 * against the week's milestones, and these pay out at once. PaidBefore survives a change of club,
 * so that what one club has paid isn't paid again in the next.
 */
#include "ClubGoals.h"

#include <algorithm>
#include <string>

#include "ClubRecords.h"
#include "ClubWeek.h"
#include "Goals.h"
#include "Prepared.h"
#include "Rewards.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"

namespace localserver {

namespace {

constexpr const char* kPaidBefore = "PaidBefore";  // the last milestone of this week in a club that the player has left

void ClearClubStars(pugi::xml_node milestones) {
  Set(milestones, "CurrentProgress", 0);
  Set(milestones, "ClaimedMilestone", 0);
}
void ClearClubGoals(pugi::xml_node goals, pugi::xml_node milestones) {
  ClearClubStars(milestones);
  for (const auto list : goals.children()) {
    for (const auto goal : list.children()) ClearGoal(goal);
  }
}

// Updates the player's weekly goal to the one that the club leaderboard counts. The goal's id contains the week.
void FollowWeek(const Contest& week, pugi::xml_node goals, pugi::xml_node milestones) {
  auto goal = ChildOrNew(ChildOrNew(goals, "WeeklyGoals"), "e");
  const std::string id = "cc-" + week.id, before = goal.attribute("GoalId").value();
  // Another id means another week. The stars and PaidBefore of the old one are dropped with it, so
  // the milestones can pay again. A goal that had no id yet is filled in the same way, but the
  // stars stay as they are.
  if (before != id) {
    const auto wanted = WeeklyGoalOf(week);
    if (!before.empty()) {
      ClearClubStars(milestones);
      Set(milestones, kPaidBefore, 0);
    }
    Set(goal, "GoalId", id);
    Set(goal, "GoalType", wanted.attribute("type").value());
    ClearGoal(goal);
    Set(goal, "RequiredProgress", wanted.attribute("required").as_int(1));
    goal.remove_child("Replacements");
    auto replacements = goal.append_child("Replacements");
    for (const auto setting : wanted.children("e")) replacements.append_copy(setting);
  }
  Set(goal, "UtcActiveTo", week.End());
  Set(goals, "UtcWeekStart", week.StartOf(0));
  Set(goals, "UtcWeekEnd", week.End());
  Set(milestones, "UtcEndTime", week.End());
}

// Claims what lies between ClaimedMilestone and CurrentProgress. The list must rise in Gems, since
// the first milestone out of reach ends the loop. Those up to PaidBefore are marked but not paid:
// with PaidBefore 20 and 30 stars, milestones at 10 and 20 only move ClaimedMilestone, while one
// at 30 grants its reward.
void ReachMilestones(const World& world, Player& player) {
  const auto week = ClubMilestonesOf(world, player);
  for (const auto milestone : week.child("Milestones").children()) {
    const int stars = milestone.attribute("Gems").as_int();
    if (stars <= week.attribute("ClaimedMilestone").as_int()) continue;
    if (stars > week.attribute("CurrentProgress").as_int()) return;
    Set(week, "ClaimedMilestone", stars);
    if (stars <= week.attribute(kPaidBefore).as_int()) continue;
    auto latest = Kept(world, player, "GetCCLatestMilestone");
    latest.remove_children();
    auto claimed = latest.append_copy(milestone);
    claimed.set_name("ClaimedCountryClubMilestone");
    Set(claimed, "UtcClaimDate", UtcMilliseconds());
    Grant(world, player, claimed.child("Reward"));
    player.events.push_back(Begin(kClubMilestone) + " MilestoneId=\"" +
                            milestone.attribute("CountryClubMilestoneId").value() + "\" Gems=\"" +
                            std::to_string(stars) + "\"/>");
  }
}

// A type that the definitions lack is worth 0 stars.
int StarsFor(const World& world, const char* type) {
  const auto& definitions = Definitions(world.data / "media/CountryClubGoals.xml");
  return definitions.child("goals").find_child_by_attribute("id", type).attribute("points").as_int();
}

}  // namespace

pugi::xml_node ClubGoalsOf(const World& world, Player& player) {
  constexpr std::int64_t kDay = 24 * 3'600'000LL;
  // Has to be read before Kept is called, which may store the reply under this name.
  const bool isNew = !player.replies.contains("GetCCGoals");
  const auto reply = Kept(world, player, "GetCCGoals");
  const auto goals = reply.child("CountryClubGoals");
  const auto milestones = Kept(world, player, "GetCCGoalMilestones");
  const Contest* week = FindClubWeek(world, ClubBoard::Goal);
  const auto standing = week ? StandingOf(*week, player.userId) : std::nullopt;
  if (isNew && !standing) ClearClubGoals(goals, milestones);  // players with a standing keep the sample's progress
  for (const auto goal : goals.child("DailyGoals").children()) {
    if (BeginNextPeriod(goal.attribute("UtcActiveTo"), kDay)) ClearGoal(goal);
  }
  if (week) FollowWeek(*week, goals, milestones);
  // Comes after FollowWeek, which would clear the progress again. The score is cut to what the
  // goal requires: 12 for a goal of 10 becomes 10.
  if (isNew && standing) {
    const auto goal = goals.child("WeeklyGoals").first_child();
    Set(goal, "Progress", std::min<long long>(standing->score, goal.attribute("RequiredProgress").as_int()));
  }
  Set(reply, "CCGoalLeaderboardRank", standing ? standing->place : 0);
  return reply;
}

pugi::xml_node ClubMilestonesOf(const World& world, Player& player) {
  ClubGoalsOf(world, player);  // resets the stars if a new week has begun
  return Kept(world, player, "GetCCGoalMilestones");
}

std::vector<pugi::xml_node> EachClubGoal(const World& world, Player& player) {
  std::vector<pugi::xml_node> goals;
  if (!ClubOf(world, player)) return goals;
  for (const auto list : ClubGoalsOf(world, player).child("CountryClubGoals").children()) {
    goals.insert(goals.end(), list.begin(), list.end());
  }
  return goals;
}

bool IsWeeklyGoalReached(const World& world, Player& player) {
  return IsGoalReached(ClubGoalsOf(world, player).child("CountryClubGoals").child("WeeklyGoals").first_child());
}

// The goals start at zero, but the highest milestone of this week is remembered. Both values
// matter, as the player may change clubs more than once: PaidBefore 20 and ClaimedMilestone 10
// keep 20. ClubMilestonesOf comes first, or last week's milestones would be carried into this
// week.
void BeginClubGoals(const World& world, Player& player) {
  const auto milestones = ClubMilestonesOf(world, player);
  const int paid =
      std::max(milestones.attribute(kPaidBefore).as_int(), milestones.attribute("ClaimedMilestone").as_int());
  ClearClubGoals(ClubGoalsOf(world, player).child("CountryClubGoals"), milestones);
  Set(milestones, kPaidBefore, paid);
}

void AdvanceClubGoal(const World& world, Player& player, pugi::xml_node goal) {
  // A complete goal takes no more progress, so its stars are given only once.
  if (IsGoalReached(goal)) return;
  Set(goal, "Progress", goal.attribute("Progress").as_int() + 1);
  if (!IsGoalReached(goal)) return;
  Set(goal, "IsClaimed", true);
  const int stars = StarsFor(world, goal.attribute("GoalType").value());
  pugi::xml_document document;
  auto event = document.append_child("e");
  Set(event, "Code", kClubGoalProgress);
  Set(event, "GoalId", goal.attribute("GoalType").value());
  Set(event, "GoalInstanceId", goal.attribute("GoalId").value());
  Set(event, "Progress", goal.attribute("Progress").as_int());
  Set(event, "RequiredProgress", goal.attribute("RequiredProgress").as_int(1));
  Set(event, "Points", stars);
  player.events.push_back(ElementText(event));
  const auto week = ClubMilestonesOf(world, player);
  Set(week, "CurrentProgress", week.attribute("CurrentProgress").as_int() + stars);
  ReachMilestones(world, player);
}

}  // namespace localserver
