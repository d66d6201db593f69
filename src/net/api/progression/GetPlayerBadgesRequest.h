/*
 * Fetches the badges and achievements of the player with the given user id. One reply carries both
 * lists, each with its own detailed record type, so a caller needs no second request.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "progression/awards/PlayerBadges.h"

struct GetPlayerBadgesResponse : BaseResponse {
  std::vector<DetailedBadgeData> playerBadges;
  std::vector<DetailedAchievementData> playerAchievements;
  void Fields(XmlFields& f);
};

class GetPlayerBadgesRequest final : public GameServerRequest<GetPlayerBadgesResponse> {
 public:
  explicit GetPlayerBadgesRequest(std::string userId)
      : GameServerRequest("GetPlayerBadges"), userId(std::move(userId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("UserId", userId); }

  const std::string userId;
};
