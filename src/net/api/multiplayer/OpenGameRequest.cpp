/*
 * Sends the search and creation settings for a room and reads the extra attributes of the reply.
 */
#include "net/api/multiplayer/OpenGameRequest.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "net/transport/game/RequestParameters.h"

void OpenGameRequest::AddRequestParameters(RequestParameters& parameters) const {
  // A name of 200 characters passes quietly and 201 logs a warning, but the name is still sent in
  // full.
  if (const auto length = CharacterCount(name); length > 200)
    DebugUtils::LogWarning("OpenGameRequest: name is too long: " + std::to_string(length));
  parameters.Add("CreateIfNoMatch", createIfNoMatch);
  parameters.Add("CreateNew", createNew);
  parameters.Add("MinAS", minAS);
  parameters.Add("MaxAS", maxAS);
  parameters.Add("Moderator", hasModerator);
  parameters.Add("Name", name);
  parameters.Add("Pool", pool);
  parameters.Add("Search", search);
  parameters.Add("Skill", skill);
  parameters.Add("Values", RavorerActorData::kValues);
  parameters.Add("ReservedSlots", reservedSlots);
}

void OpenGameResponse::Fields(XmlFields& f) {
  // The base must run first to read the room data that this reply extends.
  GameRoomResponse::Fields(f);
  f.Attribute("ASID", ASID);
  f.Attribute("AvgTime", avgTime);
  f.Attribute("Status", status);
}
