#pragma once
#include "common/Codes.h"
#include "rooms/Room.h"

// What players in a room hear of each other, with their next reply.

pugi::xml_document MakeEvent(int code, int actor);
pugi::xml_document EventOf(const Room& room, const Actor& actor, int code);       // with the moderator as it is now
pugi::xml_document EventFrom(const pugi::xml_node& answer, int code, int actor);  // what one was told, for the others

void Tell(Player& player, const pugi::xml_document& event);
int CodeOf(const std::string& event);  // of one that waits for its player
void TellOthers(const Room& room, const Actor& source, const pugi::xml_document& event);  // who are active

void SetAll(pugi::xml_node node, const Fields& fields);
