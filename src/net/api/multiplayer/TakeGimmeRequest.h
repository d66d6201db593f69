/*
 * Requests a gimme on one hole and receives GimmeData. The constructor sets only the operation
 * name, so the caller must fill in gameId and holeNumber before sending.
 */
#pragma once
#include "net/records/GameUpdates.h"
#include "net/transport/game/GameServerRequest.h"

class TakeGimmeRequest final : public GameServerRequest<BaseDataResponse<GimmeData>> {
 public:
  std::string gameId;
  std::int32_t holeNumber = 0;

  TakeGimmeRequest() : GameServerRequest("TakeGimme") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
