/*
 * Changes any subset of five player preferences in one request. They are optional numbers, not
 * bools, so that no change, 0 and other values can be told apart.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

// Only the fields that have a value are changed.
class SetPlayerPreferences final : public GameServerRequest<BaseResponse> {
 public:
  std::optional<std::int32_t> autoActivateSponsorship, autoAllowSponsorshipFund, autoActivateCCPass;
  std::optional<std::int32_t> autoAllowCCPassFund, customEquipment;

  SetPlayerPreferences() : GameServerRequest("SetPlayerPreferences") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
