#pragma once
#include "World.h"

// Levels and tiers, as FOLDER/server/levels.xml has them. A new one brings its reward at once. Its notice comes with
// the player's next events, and stays in the profile until the client has marked it as read.

int ExperienceFor(const World& world, const char* event);  // "HoleComplete", as the client's definitions value it
int ExperienceForStreak(const World& world, int days);     // played in a row
void AddExperience(const World& world, Player& player, int points);
// After a ranked round, with its strokes counted up to 18 holes. A player rises by one tier at a time.
void RaiseTierIfDue(const World& world, Player& player, int score);
void RepeatNotices(const Player& player, pugi::xml_node response);  // those that are still unread
