#include "Experience.h"

#include "Purse.h"
#include "common/Xml.h"

namespace {

constexpr int kNewLevel = 123;  // the event
constexpr int kCreditsOfLevel = 25, kCoinsOfLevel = 1000;

int PointsThrough(int level) { return 50 * (level + 1); }

void DescribeLevel(pugi::xml_node data, int level, int required) {
  Set(data, "id", level);
  Set(data, "xpRequired", required);
  Set(data, "creditsAwarded", kCreditsOfLevel);
  Set(data, "coinsAwarded", kCoinsOfLevel);
}

void RaiseLevel(Player& player, pugi::xml_node messages) {
  const auto profile = player.profile.first_child();
  const int level = profile.attribute("Level").as_int() + 1;
  const int from = profile.attribute("ExperienceRequiredNextLevel").as_int(), to = from + PointsThrough(level);
  auto message = messages.append_child("e");
  for (const auto node : {profile, message}) {
    Set(node, "Level", level);
    Set(node, "ExperienceRequiredThisLevel", from);
    Set(node, "ExperienceRequiredNextLevel", to);
  }
  Set(message, "MessageId", "level-" + std::to_string(level));
  Set(message, "Experience", profile.attribute("Experience").as_int());
  DescribeLevel(message.append_child("LevelData"), level, from);
  DescribeLevel(message.append_child("NextLevelData"), level + 1, to);
  AddCredits(player, kCreditsOfLevel);
  AddCoins(player, kCoinsOfLevel);
}

}  // namespace

int ExperienceFor(const World& world, const char* event) {
  pugi::xml_document values;
  values.load_file((world.data / "media/xp.xml").c_str());
  return values.child("xp").child("events").find_child_by_attribute("id", event).attribute("value").as_int();
}

void AddExperience(Player& player, int points) {
  const auto profile = player.profile.first_child();
  const int experience = profile.attribute("Experience").as_int() + points;
  Set(profile, "Experience", experience);

  pugi::xml_document notice;
  auto event = notice.append_child("e");
  Set(event, "Code", kNewLevel);
  const auto messages = event.append_child("NewLevelMessages");
  while (experience >= profile.attribute("ExperienceRequiredNextLevel").as_int()) RaiseLevel(player, messages);
  if (messages.first_child()) player.events.push_back(ElementText(event));
}
