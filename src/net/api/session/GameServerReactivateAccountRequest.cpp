#include "net/api/session/GameServerReactivateAccountRequest.h"

#include "net/transport/game/RequestParameters.h"

void GameServerReactivateAccountRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Username", username);
  parameters.Add("Password", password);
}
