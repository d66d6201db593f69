/*
 * Sends the game id, and the battle id only if there is one.
 */
#include "net/api/clubs/SetUsePassRequest.h"

#include "net/transport/game/RequestParameters.h"

void SetUsePassRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.AddIfSet("CountryClubBattleId", countryClubBattleId);
}
