/*
 * Asks the call router for a limited number of a player's rounds. Both numbers are plain integers
 * in the constructor, so keep the user id first.
 */
#pragma once
#include "net/records/StatsData.h"
#include "net/transport/router/CallRouterRequest.h"

// The last rounds of a player.
class GetScoreHistoryRequest final : public RouterRequest<ScoreHistoryResult> {
 public:
  GetScoreHistoryRequest(std::int32_t csUserId, std::int32_t numberOfItems)
      : RouterRequest("GetScoreHistory"), csUserId(csUserId), numberOfItems(numberOfItems) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId, numberOfItems;
};
