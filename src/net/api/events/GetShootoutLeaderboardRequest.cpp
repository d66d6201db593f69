/*
 * Names the shootout and, if wanted, one of its rounds, then ties the board and the shootout to
 * their fields.
 */
#include "net/api/events/GetShootoutLeaderboardRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetShootoutLeaderboardRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ShootoutId", id);
  // The round's number and cycle go out together or not at all.
  if (!roundInfo) return;
  parameters.Add("ShootoutRoundNumber", roundInfo->roundNumber);
  parameters.Add("ShootoutRoundCycle", roundInfo->roundCycle);
}

void GetShootoutLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("ShootoutLeaderboard", shootoutLeaderboardData);
  f.Element("Shootout", shootoutData);
}
