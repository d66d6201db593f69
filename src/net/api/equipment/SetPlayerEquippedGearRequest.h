/*
 * Sets the player's gear and takes back both outfits, the worn one and the one for looks.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "shop/gear/PlayerEquippedGear.h"

struct SetPlayerEquippedGearResponse : BaseResponse {
  PlayerEquippedGear playerEquippedGear, playerAppearanceGear;
  void Fields(XmlFields& f);
};

class SetPlayerEquippedGearRequest final : public GameServerRequest<SetPlayerEquippedGearResponse> {
 public:
  PlayerEquippedGear playerEquippedGear;
  /* Empty means that the request says nothing about the appearance outfit. */
  std::optional<PlayerEquippedGear> playerAppearanceGear;

  SetPlayerEquippedGearRequest() : GameServerRequest("SetEquippedGear") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
