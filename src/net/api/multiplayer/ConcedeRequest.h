/*
 * Holds what conceding a hole and conceding a putt share: the game, the hole and the receiving
 * user. A derived class passes its operation name to the protected constructor.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class ConcedeRequest : public GameServerRequest<BaseResponse> {
 protected:
  ConcedeRequest(std::string operationName, std::string gameId, std::int32_t holeNumber,
                 std::string concedeReceiverUserId)
      : GameServerRequest(std::move(operationName)),
        gameId(std::move(gameId)),
        holeNumber(holeNumber),
        concedeReceiverUserId(std::move(concedeReceiverUserId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("GameId", gameId);
    parameters.Add("HoleNumber", holeNumber);
    parameters.Add("ConcedeReceiverUserId", concedeReceiverUserId);
  }

  /* These are const, so a request keeps describing the same concession after construction. */
  const std::string gameId;
  const std::int32_t holeNumber;
  const std::string concedeReceiverUserId;
};
