/*
 * Writes the stake as "CreditsNeededToPlay", unlike the plain accept's "Credits".
 */
#include "net/api/multiplayer/AcceptSkinsChallengeRequest.h"

void AcceptSkinsChallengeRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CreditsNeededToPlay", credits);
  parameters.Add("GameId", gameId);
}
