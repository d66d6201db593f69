/*
 * Keeps players' progress in achievements and tells the client about new levels. The definitions
 * come from a shared document, and the progress lives in the player's kept reply. AddToAchievement
 * counts the levels reached before and after a change and queues an event if there are more.
 * RaiseAchievementTo turns a record into the gain that is still to be added.
 */
#include "Achievements.h"

#include <algorithm>

#include "Prepared.h"
#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"

namespace localserver {

namespace {

bool IsLowerBetter(const pugi::xml_node& achievement) {
  return std::string_view(achievement.attribute("tracking").value()) == "Min";
}

long CountLevelsReached(const pugi::xml_node& achievement, const pugi::xml_node& progress) {
  const auto levels = achievement.child("levels").children();
  return std::count_if(levels.begin(), levels.end(),
                       [&](const auto& level) { return IsLevelReached(level, progress); });
}

}  // namespace

const pugi::xml_document& LoadAchievements(const World& world) {
  return Definitions(world.data / "media/achievements.xml");
}

bool IsLevelReached(const pugi::xml_node& level, const pugi::xml_node& progress) {
  // A player without a record has reached no level, even where a lower value is better and 0 would
  // pass.
  if (!level || !progress) return false;
  const long long value = progress.attribute("LevelProgress").as_llong(),
                  target = level.attribute("progress").as_llong();
  // The level's parent is the list of levels, and the parent of that is the achievement.
  return IsLowerBetter(level.parent().parent()) ? value <= target : value >= target;
}

void AddToAchievement(const World& world, Player& player, const std::string& id, int value) {
  const auto& definitions = LoadAchievements(world);
  const auto achievement = definitions.first_child().find_child_by_attribute("id", id.c_str());
  if (!achievement) return;
  auto records = ChildOrNew(Kept(world, player, "GetPlayerAchievementProgress"), "Achievements");
  auto progress = records.find_child_by_attribute("Id", id.c_str());
  // This has to be counted before the values are set, as progress refers to the record that is
  // changed below.
  const long levelsBefore = CountLevelsReached(achievement, progress);

  const auto before = progress.attribute("LevelProgress");
  // The new value is the default for a missing score, so a first score of 72 is kept instead of
  // losing to 0. A later 75 leaves it at 72.
  const long long now =
      IsLowerBetter(achievement) ? std::min<long long>(before.as_llong(value), value) : before.as_llong() + value;
  if (!progress) Set(progress = records.append_child("e"), "Id", id);
  Set(progress, "TotalProgress", now);
  Set(progress, "LevelProgress", now);
  if (CountLevelsReached(achievement, progress) <= levelsBefore) return;
  player.events.push_back(Begin(kAchievementProgress) + " AchievementId=\"" + id + "\" LevelProgress=\"" +
                          std::to_string(now) + "\"/>");
}

void RaiseAchievementTo(const World& world, Player& player, const std::string& id, int record) {
  const auto records = Kept(world, player, "GetPlayerAchievementProgress").child("Achievements");
  // With 3 on record, a streak of 5 adds 2. A shorter or equal one adds nothing.
  const int gain = record - records.find_child_by_attribute("Id", id.c_str()).attribute("LevelProgress").as_int();
  if (gain > 0) AddToAchievement(world, player, id, gain);
}

}  // namespace localserver
