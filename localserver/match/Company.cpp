/*
 * Lists the company that is free to play, ranked by a skill derived from the average score, and
 * runs operations in the name of one of them.
 */
#include "match/Company.h"

#include <algorithm>

#include "match/Matches.h"

std::vector<Player*> FreeCompany(const World& world) {
  if (!world.hasCompany) return {};
  auto company = world.Everybody();
  std::erase_if(company, [&](const Player* player) { return !player->IsCompany() || FindMatchOf(world, *player); });
  std::ranges::sort(company, std::greater(), [](const Player* player) { return SkillOf(*player); });
  return company;
}

double SkillOf(const Player& player) {
  constexpr double kBest = 65, kWorst = 100;
  const double average = player.profile.first_child().attribute("AverageScore").as_double();
  // An average of 86 gives 14 / 35 = 0.4. A missing average reads as 0 and gives 0.3 instead of
  // the best skill.
  return average > 0 ? std::clamp((kWorst - average) / (kWorst - kBest), 0.0, 1.0) : 0.3;
}

pugi::xml_document CallAs(World& world, Courses& courses, Player& company, const std::string& actorSession,
                          GameOperation operation, const Fields& parameters) {
  pugi::xml_document document;
  GameCall call{.world = world,
                .courses = courses,
                .player = &company,
                .parameters = parameters,
                .actorSession = actorSession};
  // Errors thrown by the operation pass through to the caller, who then gets no document.
  operation(call, document.append_child("response"));
  return document;
}
