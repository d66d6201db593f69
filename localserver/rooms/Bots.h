#pragma once
#include <array>

#include "match/Bots.h"
#include "rooms/Room.h"

namespace localserver {

// Bots in rooms: they join players who search for others, accept invitations and host challenges. They send the same
// requests as clients, one per poll of a waiting player.

void AdvanceRooms(World& world, Courses& courses);

// Free bots, the nearest in skill first, with some chance among the first few, and the last opponent last. With a swing
// device, only players with the same device.
std::vector<Player*> PartnersFor(const World& world, const Player& player, const std::string& device);

// Null if the search isn't for a challenge or no bot is free.
Room* OpenBotRoom(GameCall& call, const std::string& search);

void AnswerInvitation(World& world, Courses& courses, const Room& room, const Actor& self);
void ActAsHost(World& world, Courses& courses, Room& room, const Actor& host);

// Sends a request as a bot. Returns false if it is refused.
bool ActAs(World& world, Courses& courses, const Actor& bot, GameOperation operation, const Fields& parameters);
void SetOwn(World& world, Courses& courses, const Actor& bot, const std::string& name, const std::string& value);
void SetTeams(World& world, Courses& courses, const Actor& bot, const std::array<int, 4>& actors);

}  // namespace localserver
