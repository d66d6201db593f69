#include "net/api/clubs/SetUsePassRequest.h"

void SetUsePassRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.AddIfSet("CountryClubBattleId", countryClubBattleId);
}
