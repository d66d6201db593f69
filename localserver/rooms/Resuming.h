#pragma once
#include "rooms/Room.h"

// A game of several stops when one of them signs in anew, or has lost their key. The others hear that it can be
// resumed, and everybody comes back with a new key. Once all are there, play goes on.

// By which players find the room. One that was interrupted has another each time: settings without any "_", then one
// before the id of the game.
std::string NameOf(const Room& room);
std::string NameToResume(const Room& room);

void Interrupt(Room& room, Match& match, const Player* cause = nullptr);
void ComeAnew(GameCall& call, Player& player);  // has signed in, and so left whatever they were in
bool HasGivenUpKey(GameCall& call);             // the caller comes with a key from before an interruption
void GoOnIfComplete(GameCall& call, Room& room);
void DescribeTimeToReturn(const World& world, const Room& room, pugi::xml_node list);
void GoOnWithoutWhoStaysAway(World& world, Courses& courses, Room& room);  // in time
