/*
 * Fetches the coin board of one week. The request picks the week and the kind of board, and the
 * reply holds the division, the group and a list of players.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

struct CoinsLeaderboardEntry {
  std::int64_t coins = 0;
  std::string username;
  std::int32_t position = 0;
  std::string userId;
  std::int32_t level = 0;
  std::string country;
  void Fields(XmlFields& f);
};

struct GetCoinsLeaderboardResponse : BaseResponse {
  std::int32_t division = 0, group = 0;
  std::vector<CoinsLeaderboardEntry> leaderboardEntries;
  void Fields(XmlFields& f);
};

// The weekly board of coins won.
class GetCoinsLeaderboardRequest final : public GameServerRequest<GetCoinsLeaderboardResponse> {
 public:
  std::string weekToCheck;  // "-1": last week; empty: this one
  // Leave it off for the ordinary board; no parameter is sent then.
  bool velMoraLeaderboard = false;

  GetCoinsLeaderboardRequest() : GameServerRequest("GetCoinsLeaderboard") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
