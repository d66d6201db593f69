#pragma once
#include "world/World.h"

namespace localserver {

// Friendships and blocks. The other player is notified of a change by an event.

// Numbered as in calls and events.
enum TieChange : int { kBlock = 1, kUnblock = 3, kRequest = 4, kAccept = 6, kReject = 7, kRemove = 8 };

// Returns false if a request fails because `other` has blocked `player`. Only the player who set a block can remove it.
bool ChangeTie(Player& player, Player& other, TieChange change);

std::vector<Player*> FriendsOf(const World& world, const Player& player);
void SetPresence(const World& world, Player& player, Presence presence);
bool IsSilent(const Player& player);  // no call from the player's clients for three minutes
// If the player is silent, moves their events from index `told` on to `missed`, until the client calls again. A client
// that restarts drops them, since it asks for everything.
void HoldMissedEvents(Player& player, std::size_t told);
void SendMissedEvents(Player& player);  // before `NoteCall`, which ends the silence
// Updates the presence of the player who calls, and sets players whose clients have gone silent to offline.
void NoteCall(const World& world, Player& player);

}  // namespace localserver
