/*
 * Writes the leaderboard query's form, leaving out the tier when the caller has switched it off.
 */
#include "net/api/tournaments/GetTournamentLeaderboardExtRequest.h"

#include "net/transport/FormFields.h"

void GetTournamentLeaderboardExtRequest::AddFields(FormFields& form) const {
  form.Add("tournamentId", tournamentId);
  if (includeTier) form.Add("tier", tier);
  form.Add("numberOfItems", numberOfItems);
  form.AddIfSet("csUserId", csUserId);
}
