#pragma once
#include "play/Round.h"
#include "world/World.h"

namespace localserver {

// Counts the hole that was just finished, and its round if that is over, towards the player's totals, goals and
// achievements. The club, the next tier and the achievements of a course require ranked rounds. Practice counts only if
// coins are at stake.
void CountFeats(World& world, Player& player, const Round& round);
// Counts a finished coin game. `roomFee` identifies the room.
void CountCoinGame(const World& world, Player& player, int roomFee, bool hasWon);

}  // namespace localserver
