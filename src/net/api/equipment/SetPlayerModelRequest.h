/*
 * Sends up to five appearance codes; modelCode must be filled in, while the other four may stay
 * empty.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

// Sets the avatar's appearance.
class SetPlayerModelRequest final : public GameServerRequest<> {
 public:
  std::string modelCode, skinToneCode, faceCode, hairStyleCode, hairColorCode;

  SetPlayerModelRequest() : GameServerRequest("SetPlayerModel") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
