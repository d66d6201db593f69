#pragma once
#include <pugixml.hpp>
#include <vector>

#include "World.h"

// What a club asks of each member, every day and every week. A goal that is reached brings its stars at once, and so do
// stars their milestone. The last one waits in "GetCCLatestMilestone" until the client has shown it.

pugi::xml_node ClubGoalsOf(const World& world, Player& player);                // the answer to "GetCCGoals"
pugi::xml_node ClubMilestonesOf(const World& world, Player& player);           // and that to "GetCCGoalMilestones"
std::vector<pugi::xml_node> EachClubGoal(const World& world, Player& player);  // none for who is in no club
bool IsWeeklyGoalReached(const World& world, Player& player);

void BeginClubGoals(const World& world, Player& player);                        // of a new member, who has reached none
void AdvanceClubGoal(const World& world, Player& player, pugi::xml_node goal);  // by one
