/*
 * Fetches a player's awards in one category from the store service. The category becomes part of
 * the URL path, while the player goes into the query.
 */
#pragma once
#include "net/records/CallRouterEnums.h"
#include "net/records/PlayerAwards.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class GetPlayerCategoryAwardsRequest final : public StoreRequest<std::vector<AwardWrapper>> {
 public:
  GetPlayerCategoryAwardsRequest(std::int32_t csUserId, AwardCategory category)
      : StoreRequest(UrlPath("/stats/player/awards/{}", category), Access::Bearer), csUserId(csUserId) {
    /* The reply is a bare list with no response type of its own, so the name of its outer element
       is set here. */
    replyName = "ArrayOfAwardWrapper";
  }

  void AddQuery(UriQueryBuilder& query) const override { query.Add("userId", csUserId); }

 private:
  const std::int32_t csUserId;
};
