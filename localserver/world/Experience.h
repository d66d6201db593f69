#pragma once
#include "World.h"

namespace localserver {

// Levels and tiers of FOLDER/server/levels.xml. The reward is granted at once. The notice is sent with the player's
// next events and stays in the profile until the client has marked it as read.

int ExperienceFor(const World& world, const char* event);  // points for an event, such as "HoleComplete"
int ExperienceForStreak(const World& world, int days);     // played in a row
void AddExperience(const World& world, Player& player, int points);
// Called after a ranked round, with its strokes projected to 18 holes. A player rises by one tier at a time.
void RaiseTierIfDue(const World& world, Player& player, int score);
void RepeatNotices(const Player& player, pugi::xml_node response);  // those that are still unread

}  // namespace localserver
