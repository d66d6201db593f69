#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"

// A player's goals and their stars. When its time is over a goal pays what is due and begins anew, and so
// does the week, whose rewards then come as a letter.

pugi::xml_node GoalsOf(const World& world, Player& player);       // the answer to "GetPlayerGoals"
pugi::xml_node MilestonesOf(const World& world, Player& player);  // and that to "GetPlayerGoalMilestones"
// What the stars have reached and the player has yet to collect: entries of the milestones' "Memberships".
std::vector<pugi::xml_node> MilestoneRewardsDue(const World& world, Player& player);
// After the last of the first-time milestones, the player gets the goals that everybody has.
void EndFirstGoalsIfDone(const World& world, Player& player);
std::vector<pugi::xml_node> EachGoal(const World& world, Player& player);
std::string GoalSetting(const pugi::xml_node& goal, const char* name);  // "CourseId"; empty: it has none
bool IsGoalReached(const pugi::xml_node& goal);
bool WaitsToBeCollected(const pugi::xml_node& goal);
int CollectGoal(const World& world, Player& player, pugi::xml_node goal);  // answers the week's stars

// The client hears of every goal that this completes.
void SetGoalProgress(Player& player, pugi::xml_node goal, int progress);
void AdvanceGoals(const World& world, Player& player, const std::string& type);  // by one

// For all goals that begin anew
bool BeginNextPeriod(pugi::xml_attribute end, long long period);  // answers whether the time had run out
void ClearGoal(pugi::xml_node goal);
