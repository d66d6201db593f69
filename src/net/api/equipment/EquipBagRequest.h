#pragma once
#include "net/transport/game/GameServerRequest.h"

// Nothing in the game uses it yet.
class EquipBagRequest final : public GameServerRequest<BaseResponse> {
 public:
  std::string bagId;
  std::int32_t bagSetNumber = 0;

  EquipBagRequest() : GameServerRequest("EquipBagAndSet") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
