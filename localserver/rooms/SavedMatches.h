#pragma once
#include "rooms/Room.h"

namespace localserver {

// A match is listed as saved while it is being played. Players who lose it by leaving or staying away still find it
// with its result, until they delete it.

void KeepLostMatch(const World& world, const Match& match, Player& player, EndReason reason);  // the player has left
void MarkResultSeen(Match& match, Player& player);  // the player needn't see the result again
bool HasSavedMatch(const World& world, const Player& player);
bool DeleteSavedMatch(GameCall& call, pugi::xml_node response);  // false: not a match

}  // namespace localserver
