#pragma once
#include "net/transport/game/GameServerRequest.h"

// Nothing in the game uses it yet.
class JoinClubRequest final : public GameServerRequest<> {
 public:
  std::int32_t csClubId = 0;
  bool supressEvent = false;

  JoinClubRequest() : GameServerRequest("JoinCountryClub") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
