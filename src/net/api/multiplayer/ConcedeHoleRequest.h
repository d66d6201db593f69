#pragma once
#include "net/transport/GameServerRequest.h"

class ConcedeHoleRequest final : public GameServerRequest<BaseResponse> {
 public:
  ConcedeHoleRequest(std::string gameId, std::int32_t holeNumber, std::string concedeReceiverUserId)
      : GameServerRequest("ConcedeHole"),
        gameId(std::move(gameId)),
        holeNumber(holeNumber),
        concedeReceiverUserId(std::move(concedeReceiverUserId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
  const std::int32_t holeNumber;
  const std::string concedeReceiverUserId;
};
