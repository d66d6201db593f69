/*
 * Tells the game server that a club milestone was viewed.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"

class SetCCMilestoneViewedRequest final : public GameServerRequest<> {
 public:
  /* The constructor takes neither value, so set both before sending. */
  Guid milestoneID;
  std::int64_t claimDate = 0;

  SetCCMilestoneViewedRequest() : GameServerRequest("SetCCMilestoneViewed") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
