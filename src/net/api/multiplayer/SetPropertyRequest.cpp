/*
 * Sends property changes for a player or the game.
 */
#include "net/api/multiplayer/SetPropertyRequest.h"

void SetPropertyRequest::AddRequestParameters(RequestParameters& parameters) const {
  // For Target::Game the parameter is left out.
  if (target == Target::LocalPlayer) parameters.Add("ActorNr", "0");
  parameters.Add("Channel", "#5");
  // Update sends true and Replace sends false.
  parameters.Add("IsDiff", action == Action::Update);
  // Key "Score" becomes "Properties_String_Score".
  for (const auto& [key, value] : properties) parameters.Add("Properties_String_" + key, value);
  parameters.Add("RaiseEvent", broadcastChanges);
  parameters.Add("Type", "2");
}

void SetPropertyResponse::Fields(XmlFields& f) {
  EventsResponse::Fields(f);
  f.Attribute("Revision", revision);
}
