#pragma once
#include "world/World.h"

// Friendships and blocks, whichever interface changes them. The other player hears of it with their next events.

// As calls and events number them.
enum TieChange : int { kBlock = 1, kUnblock = 3, kRequest = 4, kAccept = 6, kReject = 7, kRemove = 8 };

// False: the other player has blocked this one, and so can't be asked. Only the one who has blocked ends a block.
bool ChangeTie(Player& player, Player& other, TieChange change);

std::vector<Player*> FriendsOf(const World& world, const Player& player);
void SetPresence(const World& world, Player& player, Presence presence);
bool IsSilent(const Player& player);  // no client of theirs has called for minutes
// What a silent player was told since there were `told` events waits until their client calls again. One that begins
// anew asks for everything, and needs none of it.
void KeepForReturn(Player& player, std::size_t told);
void TellWhatWasMissed(Player& player);  // before `NoteCall`, which ends the silence
// The player is online unless they hide, and busy while they play. Those whose clients have gone silent are offline.
void NoteCall(const World& world, Player& player);
