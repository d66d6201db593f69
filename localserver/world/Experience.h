#pragma once
#include "World.h"

int ExperienceFor(const World& world, const char* event);  // "HoleComplete", as the client's definitions value it
// Raises the level when it is due, with its reward; the client hears of that with its next events.
void AddExperience(Player& player, int points);
