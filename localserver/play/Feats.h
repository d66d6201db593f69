#pragma once
#include "play/Round.h"
#include "world/World.h"

// Counts the hole that was just finished, and its round if that is over, towards goals, achievements and the next tier.
// Practice counts for nothing.
void CountFeats(const World& world, Player& player, const Round& round);
