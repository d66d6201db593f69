#pragma once
#include <initializer_list>

#include "common/Codes.h"
#include "rooms/Room.h"

namespace localserver {

// Events about the players in a room, sent with each client's next reply.

pugi::xml_document MakeEvent(int code, int actor);
pugi::xml_document EventOf(const Room& room, const Actor& actor, int code);       // with the moderator as it is now
pugi::xml_document EventFrom(const pugi::xml_node& answer, int code, int actor);  // one player's reply, for the others

void Tell(Player& player, const pugi::xml_document& event);
void DropEvents(Player& player, std::initializer_list<int> codes);                        // that are still queued
void TellOthers(const Room& room, const Actor& source, const pugi::xml_document& event);  // to the other active players

void SetAll(pugi::xml_node node, const Fields& fields);

}  // namespace localserver
