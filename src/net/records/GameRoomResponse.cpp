/*
 * Maps the reply for a game room: the base response first, then the room's settings from
 * attributes, and its actors and events from child elements.
 */
#include "net/records/GameRoomResponse.h"

void GameRoomResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("ActorNr", actorNr);
  f.Attribute("Info", info);
  f.Attribute("MinAS", minAS);
  f.Attribute("MaxAS", maxAS);
  f.Attribute("Moderator", moderator);
  f.Attribute("Name", name);
  // Handled as a number, so the values of RavorerGamePool must not be renumbered.
  f.Attribute("Pool", AsNumber{pool});
  f.Attribute("ReservedSlots", reservedSlots);
  f.List("Actors", "e", actors);
  f.Element("Events", events);
}
