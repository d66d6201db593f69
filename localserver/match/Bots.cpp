/*
 * Finds bots for a game, rates them, sets their moods and calls operations on their behalf. The
 * skill that SkillOf derives from the average score in the profile also sets the order of
 * FreeBots. Moods are stored in the players themselves, while the switch for all bots is
 * world.hasBots.
 */
#include "match/Bots.h"

#include <algorithm>

#include "match/Matches.h"

namespace localserver {

namespace {

// A profile without this attribute gives 0, which SkillOf takes as unknown and CanBeMet as below
// its limit.
double AverageOf(const Player& player) { return player.profile.first_child().attribute("AverageScore").as_double(); }

// Few bots are very good, so good players would always meet the same two or three. Therefore the best of those who stay
// at their clubs can be met, too.
bool CanBeMet(const Player& player) {
  constexpr double kVeryGood = 76;
  return player.PlaysWithAnybody() || (player.staysAtClub && AverageOf(player) < kVeryGood);
}

}  // namespace

std::vector<Player*> FreeBots(const World& world) {
  if (!world.hasBots) return {};
  auto bots = world.Everybody();
  // Players who already have a match are dropped here, so nobody is offered for two games at once.
  std::erase_if(bots, [&](const Player* player) { return !CanBeMet(*player) || FindMatchOf(world, *player); });
  std::ranges::sort(bots, std::greater(), [](const Player* player) { return SkillOf(*player); });
  return bots;
}

double SkillOf(const Player& player) {
  constexpr double kBest = 65, kWorst = 100, kBeginner = 0.1;
  // Lower averages are better: 82.5 gives 17.5 / 35 = 0.5, while 65 or less gives 1 and 100 or
  // more gives 0. Without an average the skill is 0.1, the same as for 96.5.
  const double average = AverageOf(player);
  return average > 0 ? std::clamp((kWorst - average) / (kWorst - kBest), 0.0, 1.0) : kBeginner;
}

pugi::xml_document CallAs(World& world, Courses& courses, Player& bot, const std::string& actorSession,
                          GameOperation operation, const Fields& parameters) {
  pugi::xml_document document;
  GameCall call{
      .world = world, .courses = courses, .player = &bot, .parameters = parameters, .actorSession = actorSession};
  // Nothing is caught here, so a GameError thrown by the operation reaches the caller. The
  // document is returned whole because it owns the nodes that the operation has written.
  operation(call, document.append_child("response"));
  return document;
}

bool ChangeMood(World& world, const Fields& query) {
  constexpr std::pair<const char*, Mood> kMoods[] = {{"usual", Mood::Usual},
                                                     {"ties", Mood::Ties},
                                                     {"loses", Mood::Loses},
                                                     {"stalls", Mood::Stalls},
                                                     {"leaves", Mood::Leaves},
                                                     {"asksToDrop", Mood::AsksToDrop},
                                                     {"refusesToDrop", Mood::RefusesToDrop}};
  const std::string name = Find(query, "mood"), username = Find(query, "player");
  // Every name except "off" switches the bots on again, so ForgetMoods does that as well.
  world.hasBots = name != "off";
  if (!world.hasBots) return true;
  const auto* mood = std::ranges::find(kMoods, name, [](const auto& entry) { return std::string(entry.first); });
  const Player* only = world.FindByName(username);
  // Checked before the loop, so that a wrong name changes no mood. A real player's name is refused
  // like an unknown one; an empty name stands for all bots.
  if (mood == std::end(kMoods) || (!username.empty() && (!only || !only->IsBot()))) return false;
  for (Player* player : world.Everybody()) {
    if (player->IsBot() && (!only || only == player)) player->mood = mood->second;
  }
  return true;
}

void ForgetMoods(World& world) { ChangeMood(world, {{"mood", "usual"}}); }

}  // namespace localserver
