#include <algorithm>
#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Purse.h"
#include "world/Rewards.h"

namespace {

constexpr long long kDay = 24 * 3'600'000ll;

pugi::xml_document LoadDefinitions(const GameCall& call, const char* file) {
  pugi::xml_document document;
  document.load_file((call.world.data / "media" / file).c_str());
  return document;
}

bool IsDone(const pugi::xml_node& goal) {
  return !goal.attribute("IsClaimed").as_bool() &&
         goal.attribute("Progress").as_int() >= goal.attribute("RequiredProgress").as_int(1);
}

pugi::xml_node FindGoal(const GameCall& call, bool (*isWanted)(const pugi::xml_node&)) {
  return call.Kept("GetPlayerGoals").find_node([&](const pugi::xml_node& node) {
    return node.attribute("GoalId") && isWanted(node);
  });
}

int ClaimedMilestone(const pugi::xml_node& milestones) {
  return milestones.child("ClaimedMilestone").attribute("NONE").as_int();
}
bool IsMilestoneReached(const GameCall& call) {
  const auto reply = call.Kept("GetPlayerGoalMilestones");
  const int stars = reply.attribute("CurrentProgress").as_int(), claimed = ClaimedMilestone(reply);
  const auto milestones = reply.child("Milestones").children();
  return std::any_of(milestones.begin(), milestones.end(), [&](const pugi::xml_node& milestone) {
    const int needed = milestone.attribute("Milestone").as_int();
    return needed > claimed && needed <= stars;
  });
}

// The level of an achievement that has been reached and not yet been rewarded, if any.
pugi::xml_node NextLevel(const pugi::xml_node& progress, const pugi::xml_document& definitions) {
  const auto achievement =
      definitions.child("achievements").find_child_by_attribute("id", progress.attribute("Id").value());
  const std::string next = std::to_string(progress.attribute("LevelClaimed").as_int() + 1);
  const auto level = achievement.child("levels").find_child_by_attribute("id", next.c_str());
  const bool isReached =
      level && progress.attribute("TotalProgress").as_llong() >= level.attribute("progress").as_llong();
  return isReached ? level : pugi::xml_node();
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
}

}  // namespace

void TellWhatIsReady(GameCall& call, pugi::xml_node response) {
  const auto definitions = LoadDefinitions(call, "achievements.xml");
  const auto achievements = call.Kept("GetPlayerAchievementProgress").child("Achievements").children();
  Set(response, "IsGoalsReadyToClaim", bool(FindGoal(call, IsDone)));
  Set(response, "IsAllMilestoneGoalsComplete",
      !FindGoal(call, [](const pugi::xml_node& goal) { return !goal.attribute("IsClaimed").as_bool(); }));
  Set(response, "IsMilestoneReadyToClaim", IsMilestoneReached(call));
  Set(response, "IsAchievementsReadyToClaim",
      std::any_of(achievements.begin(), achievements.end(),
                  [&](const pugi::xml_node& progress) { return bool(NextLevel(progress, definitions)); }));
}

void RedeemPlayerGoal(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("GoalId");
  auto goal = call.Kept("GetPlayerGoals").find_node([&](const pugi::xml_node& node) {
    return node.attribute("GoalId").value() == id;
  });
  if (!goal || !IsDone(goal)) throw GameError{kNotFound, "no finished goal " + id};
  Set(goal, "IsClaimed", true);

  const auto definitions = LoadDefinitions(call, "goals.xml");
  const auto definition = definitions.child("goals").find_child_by_attribute("id", goal.attribute("GoalType").value());
  auto milestones = call.Kept("GetPlayerGoalMilestones");
  const int stars = milestones.attribute("CurrentProgress").as_int() + definition.attribute("points").as_int();
  Set(milestones, "CurrentProgress", stars);
  Set(response, "CurrentProgress", stars);
  TellWhatIsReady(call, response);
}

void RedeemPlayerGoalMilestone(GameCall& call, pugi::xml_node response) {
  auto reply = call.Kept("GetPlayerGoalMilestones");
  const std::string stars = call.Parameter("Milestone");
  const auto milestone = reply.child("Milestones").find_child_by_attribute("Milestone", stars.c_str());
  const int needed = std::atoi(stars.c_str());
  if (!milestone || needed <= ClaimedMilestone(reply) || needed > reply.attribute("CurrentProgress").as_int()) {
    throw GameError{kNotFound, "no milestone to redeem at " + stars};
  }
  Set(reply.child("ClaimedMilestone"), "NONE", needed);
  auto given = response.append_child("Rewards").append_copy(milestone);
  Grant(call.world, *call.player, given.child("Memberships").first_child().child("Reward"));
}

void RedeemAchievementRewards(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("AchievementId");
  const auto definitions = LoadDefinitions(call, "achievements.xml");
  const auto progress =
      call.Kept("GetPlayerAchievementProgress").child("Achievements").find_child_by_attribute("Id", id.c_str());
  const auto level = NextLevel(progress, definitions);
  if (!level) throw GameError{kNotFound, "no level to redeem of " + id};
  RewardLevel(call, progress, level, response);
  Set(response, "Level", level.attribute("id").as_int());
  TellWhatIsReady(call, response);
}

void RedeemAllAchievementRewards(GameCall& call, pugi::xml_node response) {
  const auto definitions = LoadDefinitions(call, "achievements.xml");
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

void RedeemLoginCalendarRewards(GameCall& call, pugi::xml_node response) {
  auto rewards = response.append_child("Rewards");
  for (auto period : call.Kept("GetPlayerLoginCalendar").child("Calendar").child("Periods").children()) {
    if (period.attribute("IsClaimed").as_bool() || period.attribute("UtcPeriodStart").as_llong() > UtcMilliseconds()) {
      continue;
    }
    Set(period, "IsClaimed", true);
    auto given = rewards.append_child("e");
    Set(given, "CalendarPeriod", period.attribute("PeriodCode").as_int());
    auto list = given.append_child("Rewards");
    for (const auto reward : period.child("Rewards").children()) {
      auto copy = list.append_copy(reward);
      copy.set_name("e");
      Grant(call.world, *call.player, copy);
    }
  }
}

void Spin(GameCall& call, pugi::xml_node response) {
  constexpr int kPrizes[] = {250, 500, 100, 1000};
  auto profile = call.player->profile.first_child();
  const int spins = profile.attribute("CoinSpinCount").as_int();
  if (spins < 1) throw GameError{kNotFound, "no spins left"};
  const int coins = kPrizes[spins % std::size(kPrizes)];
  AddCoins(*call.player, coins);
  Set(profile, "CoinSpinCount", spins - 1);
  Set(response, "SpinResultCoinCount", coins);
  Set(response, "CoinSpinCount", spins - 1);
  Set(response, "CoinScratcherCount", profile.attribute("CoinScratcherCount").as_int());
  Set(response, "UtcNextDailySpin", static_cast<long long>(UtcMilliseconds() + kDay));
}

void Scratch(GameCall& call, pugi::xml_node response) {
  constexpr int kFields[] = {50, 750, 100};
  constexpr int kWinner = 1;
  auto profile = call.player->profile.first_child();
  const int cards = profile.attribute("CoinScratcherCount").as_int();
  if (cards < 1) throw GameError{kNotFound, "no scratch cards left"};
  auto results = response.append_child("ScratcherResults");
  for (int i = 0; i < static_cast<int>(std::size(kFields)); ++i) {
    auto field = results.append_child("e");
    Set(field, "Coins", kFields[i]);
    Set(field, "Winner", i == kWinner ? 1 : 0);
  }
  AddCoins(*call.player, kFields[kWinner]);
  Set(profile, "CoinScratcherCount", cards - 1);
  Set(response, "UtcNextDailyScratcher", static_cast<long long>(UtcMilliseconds() + kDay));
}
