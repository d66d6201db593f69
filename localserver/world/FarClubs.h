#pragma once
#include <functional>

#include "contests/Contest.h"
#include "world/World.h"

namespace localserver {

// About two hundred invented clubs, which fill the leaderboards. They become real clubs with members once a player
// looks at them.
struct FarClub {
  int csId = 0, level = 1;
  std::string name;
};

const std::vector<FarClub>& AllFarClubs();
// The score at this point of the week. `best` is roughly the score of the best club at the end.
long long ScoreOf(const FarClub& club, const Contest& week, double best);
pugi::xml_node CreateFarClub(World& world, const std::string& csId);  // none: there is no such club
void AddPastCredits(pugi::xml_node club);  // adds a far club's past credits, which older worlds lack
// Finds an opponent for a club: the free club that is nearest in strength, or a far club if all others are busy.
std::string FindRival(World& world, const pugi::xml_node& club,
                      const std::function<int(const pugi::xml_node&)>& strength,
                      const std::function<bool(const pugi::xml_node&)>& isFree);

}  // namespace localserver
