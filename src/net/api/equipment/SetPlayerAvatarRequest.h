#pragma once
#include "net/transport/game/GameServerRequest.h"

// Nothing in the game uses it yet.
class SetPlayerAvatarRequest final : public GameServerRequest<> {
 public:
  std::string modelCode, skinToneCode, faceCode, hairStyleCode;

  SetPlayerAvatarRequest() : GameServerRequest("SetPlayerAvatar") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
