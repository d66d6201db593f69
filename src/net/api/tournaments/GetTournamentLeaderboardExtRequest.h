/*
 * Asks the router for a tournament's leaderboard, limited to a number of items and, by default, to
 * one tier.
 */
#pragma once
#include "core/terms/Tier.h"
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentLeaderboardData.h"

class GetTournamentLeaderboardExtRequest final : public RouterRequest<TournamentLeaderboardResult> {
 public:
  /* Sent only while includeTier is true. A caller that sets neither field therefore asks for the
     Hack tier, not for all tiers. */
  Tier tier = Tier::Hack;
  bool includeTier = true;
  std::optional<std::int32_t> csUserId;

  GetTournamentLeaderboardExtRequest(std::string tournamentId, std::int32_t numberOfItems)
      : RouterRequest("GetTournamentLeaderboard"),
        tournamentId(std::move(tournamentId)),
        numberOfItems(numberOfItems) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::string tournamentId;
  const std::int32_t numberOfItems;
};
