/*
 * Fetches a short summary of one player, identified by a text user id. The reply object starts
 * with usable defaults, which reading the attributes then replaces.
 */
#pragma once
#include "core/terms/Tier.h"
#include "engine/data/Decimal.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct GetMiniProfileResponse : BaseResponse {
  /* May hold no value, so check it before use; an average of zero is a different case. */
  std::optional<Decimal> averageScore;
  std::string country;
  std::int32_t experienceLevel = 0;
  Tier tier = Tier::Hack;
  bool hallOfFame = false;
  void Fields(XmlFields& f);
};

class GetMiniProfileRequest final : public GameServerRequest<GetMiniProfileResponse> {
 public:
  explicit GetMiniProfileRequest(std::string userId) : GameServerRequest("GetMiniProfile"), userId(std::move(userId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("UserId", userId); }

  const std::string userId;
};
