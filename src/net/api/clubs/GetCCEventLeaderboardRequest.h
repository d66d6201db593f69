#pragma once
#include "net/transport/GameServerRequest.h"

struct EventLeaderboardClub {
  std::int32_t winning = 0, position = 0, level = 0, score = 0;
  std::string countryClubLogoImageUrl, countryClubName;
  void Fields(XmlFields& f);
};

struct GetCCEventLeaderboardResponse : BaseResponse {
  std::vector<EventLeaderboardClub> clubs;
  void Fields(XmlFields& f);
};

class GetCCEventLeaderboardRequest final : public GameServerRequest<GetCCEventLeaderboardResponse> {
 public:
  std::string eventId;

  GetCCEventLeaderboardRequest() : GameServerRequest("GetCCEventLeaderboard") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("EventId", eventId); }
};
