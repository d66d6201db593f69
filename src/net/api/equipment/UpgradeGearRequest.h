/*
 * Upgrades one piece of gear by its code, and brings back its level, its card count and the coin
 * balance.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct UpgradeGearResponse : BaseResponse {
  std::string gearCode;
  std::int32_t gearLevel = 0, gearCardCount = 0;
  std::int64_t coinBalance = 0;
  void Fields(XmlFields& f);
};

class UpgradeGearRequest final : public GameServerRequest<UpgradeGearResponse> {
 public:
  std::string gearCode;

  /* Not repeatable, since a second send could upgrade again. */
  UpgradeGearRequest() : GameServerRequest("UpgradeGear") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("GearCode", gearCode); }
};
