/*
 * Sends the game, the drop being answered and the answer itself as "isAccepted".
 */
#include "net/api/multiplayer/DropResponseRequest.h"

#include "net/transport/game/RequestParameters.h"

void DropResponseRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("DropId", dropId);
  parameters.Add("isAccepted", dropAccepted);
}
