#pragma once
#include "rooms/Room.h"

// What players in a room hear of each other, with their next reply.

enum RoomEvent {
  kActivate = 0,
  kQuit = 2,
  kStart = 4,
  kJoin = 5,
  kKicked = 10,
  kChanged = 12,
  kInvited = 51,
  kWithdrawn = 58,
  kGameEnd = 106,
  kResumable = 111,
  kResumed = 112,
  kWelcome = 115,
  kProposal = 117,
  kAnswer = 118,
  kOutOfVenue = 128,
  kSkinsAccepted = 129,
  kVenuePending = 148,
  kVenueStart = 149,
  kVenueJoin = 158,
  kVenueEnd = 159,
  kVenueColors = 161,
  kVenueReturn = 162,
  kVenueAlone = 163,
  kVenueHost = 165
};

pugi::xml_document MakeEvent(int code, int actor);
pugi::xml_document EventOf(const Room& room, const Actor& actor, int code);       // with the moderator as it is now
pugi::xml_document EventFrom(const pugi::xml_node& answer, int code, int actor);  // what one was told, for the others

void Tell(Player& player, const pugi::xml_document& event);
int CodeOf(const std::string& event);  // of one that waits for its player
void TellOthers(const Room& room, const Actor& source, const pugi::xml_document& event);  // who are active

void SetAll(pugi::xml_node node, const Fields& fields);
