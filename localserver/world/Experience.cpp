#include "Experience.h"

#include "Achievements.h"
#include "Goals.h"
#include "Purse.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "store/Offers.h"

namespace localserver {

namespace {

const pugi::xml_document& LoadLevels(const World& world) { return Definitions(world.data / "server/levels.xml"); }

// Levels that aren't in the table, or have no reward there, get the default rewards.
pugi::xml_node DescribeLevel(const pugi::xml_node& levels, int level, int required, pugi::xml_node data) {
  const auto listed = levels.find_child_by_attribute("level", "id", std::to_string(level).c_str());
  auto described = listed ? data.append_copy(listed) : data.append_child("level");
  Set(described, "id", level);
  Set(described, "xpRequired", required);
  for (const char* reward : {"creditsAwarded", "coinsAwarded"}) {
    if (!described.attribute(reward)) Set(described, reward, levels.attribute(reward).as_int());
  }
  return described;
}

// Removes items that the player can't use yet. If an item needs both a level and a tier, the later notice announces it.
void RemoveLockedItems(const World& world, const Player& player, pugi::xml_node reward) {
  const Catalogue catalogue(world);
  for (auto list : reward.children()) {
    const std::vector<pugi::xml_node> items(list.begin(), list.end());
    for (const auto& item : items) {
      const Ware* ware = catalogue.Find(item.attribute("id").value());
      if (ware && !(HasLevelFor(player, *ware) && HasTierFor(player, *ware))) list.remove_child(item);
    }
  }
}

// Sent before the new balances, which include the reward. Otherwise the client would add it twice.
void Announce(Player& player, int code, const pugi::xml_node& notice) {
  pugi::xml_document document;
  auto event = document.append_child("e");
  Set(event, "Code", code);
  event.append_child(notice.parent().name()).append_copy(notice);
  player.events.push_back(ElementText(event));
}

void RaiseLevel(const World& world, Player& player) {
  const auto& table = LoadLevels(world);
  const auto levels = table.first_child().child("levels");
  const auto profile = player.profile.first_child();
  const int level = profile.attribute("Level").as_int() + 1;
  const int from = profile.attribute("ExperienceRequiredNextLevel").as_int();
  const int to = from + std::max(levels.attribute("pointsPerLevel").as_int(), 1) * (level + 1);
  auto notice = ChildOrNew(profile, "NewLevelMessages").append_child("e");
  for (const auto node : {profile, notice}) {
    Set(node, "Level", level);
    Set(node, "ExperienceRequiredThisLevel", from);
    Set(node, "ExperienceRequiredNextLevel", to);
  }
  Set(notice, "MessageId", "level-" + std::to_string(level));
  Set(notice, "Experience", profile.attribute("Experience").as_int());
  const auto reward = DescribeLevel(levels, level, from, notice.append_child("LevelData"));
  RemoveLockedItems(world, player, reward);
  DescribeLevel(levels, level + 1, to, notice.append_child("NextLevelData"));
  Announce(player, kNewLevel, notice);
  AddCredits(player, reward.attribute("creditsAwarded").as_int());
  AddCoins(player, reward.attribute("coinsAwarded").as_int());
  AdvanceGoals(world, player, "FTE_LEVEL_" + std::to_string(level));
}

}  // namespace

int ExperienceFor(const World& world, const char* event) {
  const auto& values = Definitions(world.data / "media/xp.xml");
  return values.child("xp").child("events").find_child_by_attribute("id", event).attribute("value").as_int();
}

int ExperienceForStreak(const World& world, int days) {
  const auto table = Definitions(world.data / "media/xp.xml").child("xp").child("consecutiveXp").child("days");
  const auto day = table.find_child_by_attribute("dayNr", std::to_string(days).c_str());
  const auto figure = [&](const char* listed, const char* usual) {
    return day ? day.attribute(listed).as_int() : table.attribute(usual).as_int();
  };
  return figure("baseXp", "defaultBaseXp") * figure("baseMultiplier", "defaultMultiplier") +
         days * figure("streakMultiplier", "defaultStreakMultiplier");
}

void AddExperience(const World& world, Player& player, int points) {
  const long long experience = AddToProfile(player, "Experience", points);
  while (experience >= player.profile.first_child().attribute("ExperienceRequiredNextLevel").as_int()) {
    RaiseLevel(world, player);
  }
}

void RaiseTierIfDue(const World& world, Player& player, int score) {
  const auto& table = LoadLevels(world);
  const auto profile = player.profile.first_child();
  const auto tier = table.first_child().child("tiers").find_child_by_attribute("id", player.Tier()).next_sibling();
  if (!tier || score > tier.attribute("score").as_int()) return;
  if (profile.attribute("Level").as_int() < tier.attribute("level").as_int()) return;

  const std::string name = tier.attribute("id").value();
  Set(profile, "TierName", name);
  auto notice = ChildOrNew(profile, "NewTierMessages").append_child("e");
  Set(notice, "MessageId", "tier-" + name);
  Set(notice, "DisplayName", name);
  Set(notice, "Credits", tier.attribute("credits").as_int());
  RemoveLockedItems(world, player, notice.append_child("TierData").append_copy(tier));
  Announce(player, kNewTier, notice);
  AddCredits(player, tier.attribute("credits").as_int());
  AddToAchievement(world, player, "TIER_UP", 1);
}

void RepeatNotices(const Player& player, pugi::xml_node response) {
  for (const char* list : {"NewLevelMessages", "NewTierMessages", "CountryClubNewLevelMessages"}) {
    const auto notices = player.profile.first_child().child(list);
    if (notices.first_child()) response.append_copy(notices);
  }
}

}  // namespace localserver
