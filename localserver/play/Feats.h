#pragma once
#include "play/Round.h"
#include "world/World.h"

// Counts the hole that was just finished, and its round if that is over, towards the player's figures, goals and
// achievements. The club, the next tier and the achievements of a course ask for ranked rounds, and practice without
// coins counts for nothing.
void CountFeats(World& world, Player& player, const Round& round);
// A game for coins that has come to its end. Rooms are known by their entry fee.
void CountCoinGame(const World& world, Player& player, int roomFee, bool hasWon);
