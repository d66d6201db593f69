/*
 * Asks the game server for the club leaderboard of one event. A row is a ClubEventScore with one
 * more number, so a change to that base reaches these rows too.
 */
#pragma once
#include "clubs/ClubLeaderboards.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct EventLeaderboardClub : ClubEventScore {
  std::int32_t winning = 0;
  void Fields(XmlFields& f);
};

struct GetCCEventLeaderboardResponse : BaseResponse {
  std::vector<EventLeaderboardClub> clubs;
  void Fields(XmlFields& f);
};

class GetCCEventLeaderboardRequest final : public GameServerRequest<GetCCEventLeaderboardResponse> {
 public:
  /* Empty until the caller sets it, which must happen before sending. */
  std::string eventId;

  GetCCEventLeaderboardRequest() : GameServerRequest("GetCCEventLeaderboard") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("EventId", eventId); }
};
