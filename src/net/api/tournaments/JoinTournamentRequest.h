#pragma once
#include "core/terms/SwingDeviceType.h"
#include "net/transport/game/GameServerRequest.h"
#include "tournaments/OptInDecision.h"

class JoinTournamentRequest final : public GameServerRequest<BaseResponse> {
 public:
  static constexpr std::int32_t INELIGIBLE_ERROR = 1056;  // the server's error code if the player may not enter

  std::string tournamentId, tournamentCode, hiddenTournamentCode;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::optional<OptInDecision> optInDecision;

  JoinTournamentRequest() : GameServerRequest("JoinTournament") {
    isRepeatable = false;
    isSecure = true;  // the request may contain a code
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
