#pragma once
#include "net/transport/game/GameServerRequest.h"

// Enters the club in the next contest.
class TurfWarActivateRequest final : public GameServerRequest<> {
 public:
  TurfWarActivateRequest() : GameServerRequest("turfwaractivate") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
