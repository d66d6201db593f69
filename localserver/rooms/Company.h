#pragma once
#include <array>

#include "match/Company.h"
#include "rooms/Room.h"

// Company in rooms: it fills those of players who look for others, takes invitations and hosts challenges. It makes the
// calls that a client would make, one at every poll of those who wait for it.

void AdvanceRooms(World& world, Courses& courses);

// Who is free to play with the player, the nearest in skill first, and whoever they have just played with last. Chance
// has a say among the first few. With a swing device they have the same.
std::vector<Player*> PartnersFor(const World& world, const Player& player, const std::string& device);

// For a search. None: it isn't for a challenge, or nobody is free.
Room* OpenRoomOfCompany(GameCall& call, const std::string& search);

void AnswerInvitation(World& world, Courses& courses, const Room& room, const Actor& self);
void ActAsHost(World& world, Courses& courses, Room& room, const Actor& host);

// What all its calls are made of. False: it was refused.
bool ActAs(World& world, Courses& courses, const Actor& company, GameOperation operation, const Fields& parameters);
void SetOwn(World& world, Courses& courses, const Actor& company, const std::string& name, const std::string& value);
void SetTeams(World& world, Courses& courses, const Actor& company, const std::array<int, 4>& actors);
