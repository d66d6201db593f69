#pragma once
#include "net/transport/GameServerRequest.h"

// The record against another player.
struct MultiPlayerStatData {
  std::string userId;
  std::int32_t wins = 0, losses = 0, draws = 0;
  void Fields(XmlFields& f);
};

struct GetMultiPlayerResultsResponse : BaseResponse {
  std::vector<MultiPlayerStatData> multiPlayerResults;
  void Fields(XmlFields& f);
};

class GetMultiPlayerResultsRequest final : public GameServerRequest<GetMultiPlayerResultsResponse> {
 public:
  explicit GetMultiPlayerResultsRequest(std::vector<std::string> userIds)
      : GameServerRequest("GetMultiPlayerResults"), userIds(std::move(userIds)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::vector<std::string> userIds;
};
