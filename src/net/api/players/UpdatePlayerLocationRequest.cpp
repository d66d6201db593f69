/*
 * Writes the country in each request, but the state only when it is set.
 */
#include "net/api/players/UpdatePlayerLocationRequest.h"

#include "net/transport/game/RequestParameters.h"

void UpdatePlayerLocationRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Country", countryCode);
  parameters.AddIfSet("State", stateCode);
}
