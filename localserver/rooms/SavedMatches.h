#pragma once
#include "rooms/Room.h"

// A game with others is saved for as long as it is played. Who loses it by leaving or by staying away finds it still
// listed, with its result, until they delete it.

void KeepLostMatch(const World& world, const Match& match, Player& player, EndReason reason);  // who is out of it
void NoteEndSeen(Match& match, Player& player);  // who needn't be told again when they come back
bool HasSavedMatch(const World& world, const Player& player);
bool DeleteSavedMatch(GameCall& call, pugi::xml_node response);  // false: the game named isn't one with others
