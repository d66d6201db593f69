/*
 * Sends the game, the chosen wager option and the hole number as request parameters.
 */
#include "net/api/multiplayer/AcceptHioChallengeRequest.h"

#include "net/transport/game/RequestParameters.h"

void AcceptHioChallengeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("Option", option);
  parameters.Add("HoleNumber", holeNumber);
}
