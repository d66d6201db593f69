#pragma once
#include "rooms/Room.h"

// Coming into a room, by search or by invitation, and leaving it.

Room& AddRoom(World& world, const std::string& name, const std::string& gameId);  // with the server's own actor

Actor& AddActor(Room& room, Player& player, ActorState state);  // and tells the others
void TellOfActor(const Room& room, const Actor& actor);         // to the others, as of a new one

// Keeps a place for the player, and tells them of it. With the server's own number it invites in the player's name.
void InviteTo(Room& room, Player& player, const Actor& inviter, const std::string& data);

// Gives who has been there a new key to their place, as an invitation in nobody's name.
void InviteBack(const Room& room, Actor& actor, const std::string& name);
void TellOfArrival(const Room& room, const Actor& actor);  // to the others

void Leave(GameCall& call, Room& room, int number, const Fields& data = {});  // who leaves a match has lost it
void LeaveLobbies(GameCall& call, Player& player);  // all rooms but that of a game in progress, and a venue's
void LeaveAll(GameCall& call, Player& player);
void GoOnWithoutSilent(GameCall& call);  // in the game that the caller waits for

// What every leaving has in common.
void Vacate(Room& room, int number, const Fields& data = {});  // with the invitations that came from there
void CloseIfDeserted(World& world, const Room& room);

// The server's answer to who comes in.
void Describe(const Room& room, const Actor& self, pugi::xml_node response);
