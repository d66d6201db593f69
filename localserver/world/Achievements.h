#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

namespace localserver {

// How far players are with the achievements of FOLDER/media/achievements.xml.

const pugi::xml_document& LoadAchievements(const World& world);
bool IsLevelReached(const pugi::xml_node& level,
                    const pugi::xml_node& progress);  // level of the definition, progress of the player

// Adds to a count, or keeps the better of two scores. The client hears when a level is reached.
void AddToAchievement(const World& world, Player& player, const std::string& id, int value);
void RaiseAchievementTo(const World& world, Player& player, const std::string& id, int record);  // a longest streak

}  // namespace localserver
