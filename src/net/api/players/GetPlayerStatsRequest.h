/*
 * Fetches a player's statistics for one category, narrowed by a filter type and id. All four
 * inputs are fixed at construction.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/records/CallRouterEnums.h"
#include "net/records/StatsData.h"
#include "net/transport/router/CallRouterRequest.h"

class GetPlayerStatsRequest final : public RouterRequest<StatsResult> {
 public:
  /* The id may be left out for a filter type that doesn't need one. A default Guid is then stored,
     and AddFields still writes it into the filter's Value element. */
  GetPlayerStatsRequest(std::int32_t csUserId, PlayerStatsCategory category, StatsFilterType filterType,
                        Guid filterId = {})
      : RouterRequest("GetPlayerStats"),
        csUserId(csUserId),
        category(category),
        filterType(filterType),
        filterId(filterId) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csUserId;
  const PlayerStatsCategory category;
  const StatsFilterType filterType;
  const Guid filterId;
};
