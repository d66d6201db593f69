/*
 * Fetches multiplayer statistics for several users in one request. The ids are fixed at
 * construction.
 */
#pragma once
#include "multiplayer/MultiPlayerStatData.h"
#include "net/transport/game/GameServerRequest.h"

struct GetMultiPlayerResultsResponse : BaseResponse {
  // Entries have no user id attached here; what identifies them must come from
  // MultiPlayerStatData.
  std::vector<MultiPlayerStatData> multiPlayerResults;
  void Fields(XmlFields& f);
};

// Nothing in the game uses it yet.
class GetMultiPlayerResultsRequest final : public GameServerRequest<GetMultiPlayerResultsResponse> {
 public:
  explicit GetMultiPlayerResultsRequest(std::vector<std::string> userIds)
      : GameServerRequest("GetMultiPlayerResults"), userIds(std::move(userIds)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::vector<std::string> userIds;
};
