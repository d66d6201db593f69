/*
 * Sends the credits and which leaderboard gets them.
 */
#include "net/api/clubs/GiftCCLeaderboardCreditsRequest.h"

#include "net/transport/game/RequestParameters.h"

void GiftCCLeaderboardCreditsRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("Credits", credits);
  // Inverted: goals go out as false, XP as true.
  parameters.Add("CountryClubLeaderboardDataType", !isGoals);
}
