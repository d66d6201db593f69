/*
 * Uses a pass of either kind, with the pass type choosing the server operation.
 */
#pragma once
#include "clubs/PassType.h"
#include "engine/data/Text.h"
#include "net/transport/game/GameServerRequest.h"

// Uses a club pass for the game that has been set up.
class SetUsePassRequest final : public GameServerRequest<BaseResponse> {
 public:
  // Any type but Pass calls UseSuperPass. The battle id is lowercased, so "AB12" goes out as
  // "ab12".
  SetUsePassRequest(PassType passType, std::string gameId, std::string countryClubBattleId = {})
      : GameServerRequest(passType == PassType::Pass ? "UsePass" : "UseSuperPass"),
        gameId(std::move(gameId)),
        countryClubBattleId(ToLower(countryClubBattleId)) {
    // Repeating the call could use another pass.
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId, countryClubBattleId;
};
