#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"

namespace localserver {

// A player's goals and stars. Expired goals earn their stars and restart. At the end of the week, uncollected rewards
// are sent as a message.

pugi::xml_node GoalsOf(const World& world, Player& player);       // the answer to "GetPlayerGoals"
pugi::xml_node MilestonesOf(const World& world, Player& player);  // and that to "GetPlayerGoalMilestones"
// Rewards that the player can collect for their stars: entries of the milestones' "Memberships".
std::vector<pugi::xml_node> MilestoneRewardsDue(const World& world, Player& player);
// After the last of the first-time milestones, the player gets the goals that everybody has.
void EndFirstGoalsIfDone(const World& world, Player& player);
std::vector<pugi::xml_node> EachGoal(const World& world, Player& player);
std::string GoalSetting(const pugi::xml_node& goal, const char* name);  // "CourseId"; empty: it has none
bool IsGoalReached(const pugi::xml_node& goal);
bool WaitsToBeCollected(const pugi::xml_node& goal);
int CollectGoal(const World& world, Player& player, pugi::xml_node goal);  // returns the week's stars

// Notifies the client if the goal is reached.
void SetGoalProgress(Player& player, pugi::xml_node goal, int progress);
void AdvanceGoals(const World& world, Player& player, const std::string& type);  // by one

// For all repeating goals
bool BeginNextPeriod(pugi::xml_attribute end, long long period);  // returns whether the period had ended
void ClearGoal(pugi::xml_node goal);

}  // namespace localserver
