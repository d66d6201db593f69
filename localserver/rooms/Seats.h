#pragma once
#include "rooms/Room.h"

namespace localserver {

// Coming into a room, by search or by invitation, and leaving it.

Room& AddRoom(World& world, const std::string& name, const std::string& gameId);  // with the server's own actor

Actor& AddActor(Room& room, Player& player, ActorState state);  // and tells the others
void AnnounceActor(const Room& room, const Actor& actor);       // announces the actor to the others as new

// Reserves a place for the player and sends an invitation. An inviter with the number kOwnActor is sent without user
// id.
void InviteTo(Room& room, Player& player, const Actor& inviter, const std::string& data);

// Gives a returning player a new session key, sent as an invitation without inviter.
void InviteBack(const Room& room, Actor& actor, const std::string& name);
void AnnounceArrival(const Room& room, const Actor& actor);  // to the others

void Leave(GameCall& call, Room& room, int number, const Fields& data = {});  // leaving a running match loses it
void LeaveLobbies(GameCall& call, Player& player);  // except venues and the room of a running match
void LeaveAll(GameCall& call, Player& player);
void RemoveSilentPlayers(GameCall& call);  // removes silent players from the caller's quick game

// Shared by all ways of leaving a room.
void Vacate(Room& room, int number, const Fields& data = {});  // also withdraws the player's invitations
void CloseIfDeserted(World& world, const Room& room);

// The reply to a player who enters.
void Describe(const Room& room, const Actor& self, pugi::xml_node response);

}  // namespace localserver
