/*
 * Sends the game and hole for automatic putting, along with the device type and session id that
 * the base class adds.
 */
#pragma once
#include "net/api/devices/InSwingDeviceSessionRequest.h"
#include "net/records/GameUpdates.h"
#include "net/transport/game/RequestParameters.h"

// Takes a hole's putts automatically in a game with a swing device.
class AutoPuttRequest final : public InSwingDeviceSessionRequest<BaseDataResponse<GimmeData>> {
 public:
  AutoPuttRequest(std::string gameId, std::int32_t holeNumber, SwingDeviceType type)
      : InSwingDeviceSessionRequest("AutoPutt", type), gameId(std::move(gameId)), holeNumber(holeNumber) {}

 private:
  // The base's AddRequestParameters is final, so extra parameters go in through this hook.
  void AddOtherRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("GameId", gameId);
    parameters.Add("HoleNumber", holeNumber);
  }

  const std::string gameId;
  const std::int32_t holeNumber;
};
