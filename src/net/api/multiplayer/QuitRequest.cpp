/*
 * Sends the reason as event-style string data, plus the filter flag.
 */
#include "net/api/multiplayer/QuitRequest.h"

#include "net/transport/game/RequestParameters.h"

void QuitRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Data_String_Reason", reason);
  parameters.Add("Filter", filter);
}
