/*
 * Reports and pays out what players earn through goals, milestones and achievements, and lists the
 * awards in a profile. For achievements, NextLevel decides both whether something is ready and
 * what a redemption pays, and RewardLevel then raises LevelClaimed in the caller's kept progress,
 * which moves NextLevel on. The time of the claim goes into a separate history in the kept badges,
 * and CollectedBy joins the two. Bots have their awards worked out from their career instead.
 * ReportReadyRewards has to run after a reward is granted, so that its flags show what is left.
 */
#include <algorithm>
#include <iterator>
#include <string>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "play/Past.h"
#include "world/Achievements.h"
#include "world/Goals.h"
#include "world/Prepared.h"
#include "world/Rewards.h"

namespace localserver {

namespace {

bool IsCollected(const pugi::xml_node& goal) { return goal.attribute("IsClaimed").as_bool(); }

// The level of an achievement that has been reached and not yet been rewarded, if any.
pugi::xml_node NextLevel(const pugi::xml_node& progress, const pugi::xml_document& definitions) {
  const auto achievement =
      definitions.child("achievements").find_child_by_attribute("id", progress.attribute("Id").value());
  // Levels are claimed one at a time: with LevelClaimed 2 only level 3 is considered, even if
  // level 4 is reached too. A missing attribute counts as 0 and leads to level 1.
  const std::string next = std::to_string(progress.attribute("LevelClaimed").as_int() + 1);
  const auto level = achievement.child("levels").find_child_by_attribute("id", next.c_str());
  // After the last level the search finds nothing, and the result is null whichever branch is
  // taken.
  return IsLevelReached(level, progress) ? level : pugi::xml_node();
}

// Keeps one entry for each achievement, so a later level overwrites the time of the earlier one.
void NoteCollected(const GameCall& call, const char* id) {
  auto history = ChildOrNew(call.Kept("GetPlayerBadges"), "Achievements");
  auto entry = history.find_child_by_attribute("Id", id);
  if (!entry) Set(entry = history.append_child("e"), "Id", id);
  Set(entry, "UtcClaimed", UtcMilliseconds());
}

// ---- Awards in a profile: badges and achievements
void ListBadges(const World& world, Player& owner, pugi::xml_node list) {
  if (owner.IsBot()) return ListPastBadges(world, owner, list);
  for (const auto badge : Kept(world, owner, "GetPlayerBadges").child("PlayerBadges")) list.append_copy(badge);
}

// Holds plain values, so that awards computed for bots and awards kept for players can be
// described by the same code.
struct Collected {
  std::string id;
  int level = 0;
  long long amount = 0, when = 0;
};

// Bots collect every level that they reach.
std::vector<Collected> CollectedByBot(const World& world, const Player& owner) {
  constexpr std::int64_t kDay = 86'400'000;
  const Career career = CareerOf(world, owner);
  // Spreads the dates by id so that bots differ. An id of 10 gives 10 % 7 = 3 days before `began`;
  // the loop then goes back 5 more days for each achievement, to 8, 13, 18 and 23 days.
  std::int64_t when = world.began - owner.csUserId % 7 * kDay;
  std::vector<Collected> all;
  for (const auto& [id, amount] : {std::pair{"BIRDIE_COUNT", career.holes.Scores(-1)},
                                   {"EAGLE_COUNT", career.holes.Scores(-2)},
                                   {"ONE_PUTT_COUNT", career.holes.holesByPutts[1]},
                                   {"TOP_TEN", career.topTen}}) {
    // The date moves back even if the achievement is dropped below, so the others keep their
    // dates.
    Collected collected{.id = id, .amount = amount, .when = when -= 5 * kDay};
    for (const auto level : LoadAchievements(world).first_child().find_child_by_attribute("id", id).child("levels")) {
      // The last level that is reached wins, so the definitions must list levels in rising order.
      // With thresholds 10, 50 and 100, an amount of 60 ends at the second.
      if (amount >= level.attribute("progress").as_int()) collected.level = level.attribute("id").as_int();
    }
    if (collected.level) all.push_back(collected);
  }
  return all;
}

std::vector<Collected> CollectedBy(const World& world, Player& owner) {
  if (owner.IsBot()) return CollectedByBot(world, owner);
  const auto history = Kept(world, owner, "GetPlayerBadges").child("Achievements");
  std::vector<Collected> all;
  for (const auto progress : Kept(world, owner, "GetPlayerAchievementProgress").child("Achievements")) {
    const char* id = progress.attribute("Id").value();
    const auto noted = history.find_child_by_attribute("Id", id);
    const int level = progress.attribute("LevelClaimed").as_int();
    // An achievement with progress but no claimed level is not an award yet.
    if (level) {
      // A claim without an entry in the history gets the time `began`.
      all.push_back({id, level, progress.attribute("LevelProgress").as_llong(),
                     noted.attribute("UtcClaimed").as_llong(world.began)});
    }
  }
  return all;
}

// In the language of the player who asks
void DescribeCollected(const GameCall& call, const Collected& collected, pugi::xml_node entry) {
  // The language is that of the caller, even when the awards belong to someone else.
  const auto& words =
      Definitions(call.world.data / "tablet/StringTables" / Translation::LanguageOf(*call.player) / "StringTable.xml");
  const auto word = [&](const std::string& part) {
    // For BIRDIE_COUNT the keys are "Achievement.Name.BIRDIE_COUNT" and
    // "Achievement.Description.BIRDIE_COUNT". A missing string gives an empty text.
    const std::string key = "Achievement." + part + '.' + collected.id;
    return words.document_element().child("strings").find_child_by_attribute("id", key.c_str()).child_value();
  };
  Set(entry, "Id", collected.id);
  Set(entry, "Name", word("Name"));
  Set(entry, "Description", word("Description"));
  Set(entry, "HighestLevel", collected.level);
  Set(entry, "HighestAmount", collected.amount);
  Set(entry, "UtcClaimed", collected.when);
  const auto achievement =
      LoadAchievements(call.world).first_child().find_child_by_attribute("id", collected.id.c_str());
  auto levels = entry.append_child("Levels");
  // Lists all levels with their thresholds, including those not reached.
  for (const auto level : achievement.child("levels")) {
    auto step = levels.append_child("e");
    Set(step, "Level", level.attribute("id").as_int());
    Set(step, "Amount", level.attribute("progress").as_int());
  }
}

// Grants the level's reward and adds it to the reply.
void RewardLevel(const GameCall& call, pugi::xml_node progress, const pugi::xml_node& level, pugi::xml_node parent) {
  // Takes the first reward of the level; a quantity that is not given counts as 1.
  const auto given = level.child("rewards").child("reward");
  auto reward = parent.append_child("Reward");
  Set(reward, "Type", given.attribute("type").value());
  Set(reward, "Code", given.attribute("code").value());
  Set(reward, "Quantity", given.attribute("quantity").as_int(1));
  Grant(call.world, *call.player, reward);
  // Without this step the same level would be found again, and the loop in
  // RedeemAllAchievementRewards would not end.
  Set(progress, "LevelClaimed", level.attribute("id").as_int());
  NoteCollected(call, progress.attribute("Id").value());
}

}  // namespace

// Replaces the prepared reply, which is the caller's own and was made before goals and weeks were renewed.
void AnswerWith(pugi::xml_node response, const pugi::xml_node& kept) {
  // Attributes of the prepared reply stay unless the kept node has one of the same name.
  response.remove_children();
  for (const auto attribute : kept.attributes()) Set(response, attribute.name(), attribute.value());
  for (const auto child : kept.children()) response.append_copy(child);
}

void ReportReadyRewards(GameCall& call, pugi::xml_node response) {
  const auto& definitions = LoadAchievements(call.world);
  const auto achievements = call.Kept("GetPlayerAchievementProgress").child("Achievements").children();
  const auto goals = EachGoal(call.world, *call.player);
  Set(response, "IsGoalsReadyToClaim", std::ranges::any_of(goals, WaitsToBeCollected));
  // Also true for an empty list of goals.
  Set(response, "IsAllMilestoneGoalsComplete", std::ranges::all_of(goals, IsCollected));
  Set(response, "IsMilestoneReadyToClaim", !MilestoneRewardsDue(call.world, *call.player).empty());
  Set(response, "IsAchievementsReadyToClaim",
      std::any_of(achievements.begin(), achievements.end(),
                  [&](const pugi::xml_node& progress) { return bool(NextLevel(progress, definitions)); }));
}

void GetPlayerGoals(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, GoalsOf(call.world, *call.player));
}

void GetPlayerGoalMilestones(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, MilestonesOf(call.world, *call.player));
  // Runs last, so that copied attributes cannot overwrite the fresh flags.
  ReportReadyRewards(call, response);
}

int CountAwards(const World& world, Player& owner) {
  // A scratch document that is filled only to be counted. Using the same lists as GetPlayerBadges
  // keeps the number in the profile equal to the awards shown: 3 badges and 2 achievements give 5,
  // whatever their levels.
  pugi::xml_document badges;
  ListBadges(world, owner, badges);
  return static_cast<int>(std::distance(badges.begin(), badges.end()) + std::ssize(CollectedBy(world, owner)));
}

void GetPlayerBadges(GameCall& call, pugi::xml_node response) {
  // Without an id, the caller's own awards are meant.
  Player& owner = call.Parameter("UserId").empty() ? *call.player : call.OtherPlayer("UserId");
  response.remove_children();
  ListBadges(call.world, owner, response.append_child("PlayerBadges"));
  auto achievements = response.append_child("Achievements");
  for (const Collected& collected : CollectedBy(call.world, owner)) {
    DescribeCollected(call, collected, achievements.append_child("e"));
  }
}

void RedeemPlayerGoal(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("GoalId");
  // Searches at any depth, and the node found belongs to the kept goals, so CollectGoal works on
  // the stored goal.
  const auto goal = GoalsOf(call.world, *call.player).find_node([&](const pugi::xml_node& node) {
    return node.attribute("GoalId").value() == id;
  });
  // Thrown before anything is changed, so a goal that is unfinished or already collected pays
  // nothing.
  if (!goal || !WaitsToBeCollected(goal)) throw GameError{kNotFound, "no finished goal " + id};
  Set(response, "CurrentProgress", CollectGoal(call.world, *call.player, goal));
  ReportReadyRewards(call, response);
}

// Grants all rewards that are due, not only those of the named milestone, since a new member may have missed several.
void RedeemPlayerGoalMilestone(GameCall& call, pugi::xml_node response) {
  // The milestone is noted two elements above the level, so this works only on levels still in
  // their place in the definitions, not on copies in the reply.
  const auto starsOf = [](const pugi::xml_node& level) -> std::string {
    return level.parent().parent().attribute("Milestone").value();
  };
  const auto due = MilestoneRewardsDue(call.world, *call.player);
  const std::string asked = call.Parameter("Milestone");
  // The named milestone only has to be among those due; it does not limit what is paid.
  if (!std::ranges::count(due, asked, starsOf)) throw GameError{kNotFound, "no milestone to redeem at " + asked};

  const auto claims = MilestonesOf(call.world, *call.player).child("ClaimedMilestone");
  auto rewards = response.append_child("Rewards");
  for (const auto& level : due) {
    // Levels of the same milestone share one entry, with a copy of each under Memberships.
    auto milestone = rewards.find_child_by_attribute("Milestone", starsOf(level).c_str());
    if (!milestone) Set(milestone = rewards.append_child("e"), "Milestone", starsOf(level));
    Grant(call.world, *call.player, ChildOrNew(milestone, "Memberships").append_copy(level).child("Reward"));
    // Keeps one milestone for each membership, and a later one replaces it: if 10 and then 20 are
    // due, 20 remains.
    Set(claims, level.attribute("Membership").value(), starsOf(level));
  }
  EndFirstGoalsIfDone(call.world, *call.player);
}

void RedeemAchievementRewards(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("AchievementId");
  const auto& definitions = LoadAchievements(call.world);
  const auto progress =
      call.Kept("GetPlayerAchievementProgress").child("Achievements").find_child_by_attribute("Id", id.c_str());
  // Pays one level for each call, the lowest unclaimed one.
  const auto level = NextLevel(progress, definitions);
  if (!level) throw GameError{kNotFound, "no level to redeem of " + id};
  RewardLevel(call, progress, level, response);
  Set(response, "Level", level.attribute("id").as_int());
  ReportReadyRewards(call, response);
}

void RedeemAllAchievementRewards(GameCall& call, pugi::xml_node response) {
  const auto& definitions = LoadAchievements(call.world);
  auto rewards = response.append_child("Rewards");
  for (const auto progress : call.Kept("GetPlayerAchievementProgress").child("Achievements").children()) {
    // Skips achievements with nothing to pay, so that the reply has no empty entries.
    if (!NextLevel(progress, definitions)) continue;
    auto achievement = rewards.append_child("e");
    Set(achievement, "Achievement", progress.attribute("Id").value());
    auto levels = achievement.append_child("RedeemedLevels");
    // Looks again after each payment. With level 1 claimed and level 3 reached, it pays 2 and 3
    // and then stops.
    while (const auto level = NextLevel(progress, definitions)) {
      auto redeemed = levels.append_child("e");
      Set(redeemed, "Level", level.attribute("id").as_int());
      RewardLevel(call, progress, level, redeemed);
    }
  }
  ReportReadyRewards(call, response);
}

}  // namespace localserver
