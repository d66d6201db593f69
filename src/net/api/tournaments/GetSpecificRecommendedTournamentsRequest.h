/*
 * Asks the router for tournaments recommended to one user and receives them as three separate
 * lists, one for each kind of tournament data.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/TournamentResults.h"

struct SpecificRecommendedTournamentResult : CallRouterResult {
  std::vector<std::shared_ptr<BracketTournamentData>> bracketTournamentData;
  std::vector<std::shared_ptr<ReadyGoTournamentData>> readygoTournamentData;
  std::vector<std::shared_ptr<TournamentDataExpanded>> limitedTimeTournamentData;
  void Fields(XmlFields& f);
};

class GetSpecificRecommendedTournamentsRequest final : public RouterRequest<SpecificRecommendedTournamentResult> {
 public:
  /* The router method is GetTournamentRecommendations, which differs from the class name; the
     server knows only this string. */
  explicit GetSpecificRecommendedTournamentsRequest(std::int32_t csUserId)
      : RouterRequest("GetTournamentRecommendations"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId;
};
