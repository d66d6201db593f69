#pragma once
#include <pugixml.hpp>
#include <vector>

#include "World.h"

namespace localserver {

// Daily and weekly goals for the members of a club. Goals earn stars and stars earn milestones, both without being
// claimed. "GetCCLatestMilestone" has the last milestone until the client has shown it.

pugi::xml_node ClubGoalsOf(const World& world, Player& player);                // the answer to "GetCCGoals"
pugi::xml_node ClubMilestonesOf(const World& world, Player& player);           // and that to "GetCCGoalMilestones"
std::vector<pugi::xml_node> EachClubGoal(const World& world, Player& player);  // empty without a club
bool IsWeeklyGoalReached(const World& world, Player& player);

void BeginClubGoals(const World& world, Player& player);                        // resets the goals of a new member
void AdvanceClubGoal(const World& world, Player& player, pugi::xml_node goal);  // by one

}  // namespace localserver
