#pragma once
#include <functional>

#include "contests/Contest.h"
#include "world/World.h"

// The other clubs of the world, some two hundred. They stand on the boards, and become clubs with members once somebody
// looks at them.
struct FarClub {
  int csId = 0, level = 1;
  std::string name;
};

const std::vector<FarClub>& AllFarClubs();
// In the part of the week that has passed. `best` is what the best of them has at the end, more or less.
long long ScoreOf(const FarClub& club, const Contest& week, double best);
pugi::xml_node MeetFarClub(World& world, const std::string& csId);  // none: there is no such club
void RecallCredits(pugi::xml_node club);  // that a far one has won before; older worlds have it without
// Whom a club can be set against: the nearest in strength, or one of the others when all that are known are busy.
std::string FindRival(World& world, const pugi::xml_node& club,
                      const std::function<int(const pugi::xml_node&)>& strength,
                      const std::function<bool(const pugi::xml_node&)>& isFree);
