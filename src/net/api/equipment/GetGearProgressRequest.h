/*
 * Asks the game server for the gear progress of one user, named by userId, and takes it back as a
 * list.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"
#include "shop/gear/PlayerGearProgress.h"

struct GetGearProgressResponse : BaseResponse {
  std::vector<PlayerGearProgress::GearProgressData> allGearProgress;
  void Fields(XmlFields& f);
};

class GetGearProgressRequest final : public GameServerRequest<GetGearProgressResponse> {
 public:
  /* Fill this in before sending; it's passed on without a check. */
  std::string userId;

  GetGearProgressRequest() : GameServerRequest("GetGearProgress") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("UserId", userId); }
};
