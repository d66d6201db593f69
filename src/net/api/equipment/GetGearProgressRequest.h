#pragma once
#include "net/transport/GameServerRequest.h"

// The level of a piece of gear.
struct GearProgressData {
  std::string gearCode;
  std::int32_t gearLevel = 1, gearCardCount = 0;
  void Fields(XmlFields& f);
};

struct GetGearProgressResponse : BaseResponse {
  std::vector<GearProgressData> allGearProgress;
  void Fields(XmlFields& f);
};

class GetGearProgressRequest final : public GameServerRequest<GetGearProgressResponse> {
 public:
  std::string userId;

  GetGearProgressRequest() : GameServerRequest("GetGearProgress") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("UserId", userId); }
};
