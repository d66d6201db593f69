#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"

// Reports that the hole is loaded and the shot clock can start.
class ShotLoadCompleteRequest final : public GameServerRequest<BaseResponse> {
 public:
  ShotLoadCompleteRequest(std::string gameId, std::optional<Guid> gameStateId)
      : GameServerRequest("ShotLoadComplete"), gameId(std::move(gameId)), gameStateId(std::move(gameStateId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
  const std::optional<Guid> gameStateId;
};
