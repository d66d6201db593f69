#pragma once
#include "rooms/Room.h"

namespace localserver {

// A match is interrupted when one of its players signs in again or loses the session key. The others are notified that
// it can be resumed; it continues once all players have returned with new keys.

// The name by which clients find the room. Each interruption changes it: "Resume=COUNT_GAMEID" is added, and settings
// that contain "_" become "ANY".
std::string NameOf(const Room& room);
std::string NameToResume(const Room& room);

void Interrupt(Room& room, Match& match, const Player* cause = nullptr);
void LeaveRoomsAtSignIn(GameCall& call,
                        Player& player);  // called at sign-in, which leaves rooms and interrupts a match
bool HasOutdatedKey(GameCall& call);      // the caller comes with a key from before an interruption
void ResumeIfComplete(GameCall& call, Room& room);
void DescribeTimeToReturn(const World& world, const Room& room, pugi::xml_node list);
void RemoveLatePlayers(World& world, Courses& courses, Room& room);  // after their time to return

}  // namespace localserver
