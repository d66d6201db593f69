/*
 * Picks up the player's ball on one hole of a game. Both values are fixed at construction; the
 * reply carries PickUpBallData.
 */
#pragma once
#include "net/records/GameUpdates.h"
#include "net/transport/game/GameServerRequest.h"

class PickUpBallRequest final : public GameServerRequest<BaseDataResponse<PickUpBallData>> {
 public:
  PickUpBallRequest(std::string gameId, std::int32_t holeNumber)
      : GameServerRequest("PickUpBall"), gameId(std::move(gameId)), holeNumber(holeNumber) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
  const std::int32_t holeNumber;
};
