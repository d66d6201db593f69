/*
 * Fetches a shootout's board together with the shootout itself. Whether roundInfo is given decides
 * between the whole shootout and a single round.
 */
#pragma once
#include "net/records/ShootoutData.h"
#include "net/records/ShootoutLeaderboardData.h"
#include "net/transport/game/GameServerRequest.h"

struct GetShootoutLeaderboardResponse : BaseResponse {
  ShootoutLeaderboardData shootoutLeaderboardData;
  ShootoutData shootoutData;
  void Fields(XmlFields& f);
};

// The leaderboard of the whole shootout, or of one round.
class GetShootoutLeaderboardRequest final : public GameServerRequest<GetShootoutLeaderboardResponse> {
 public:
  struct RoundInfo {
    // Neither has a default value, so fill in both.
    std::int32_t roundNumber, roundCycle;
  };

  explicit GetShootoutLeaderboardRequest(std::string id, std::optional<RoundInfo> roundInfo = {})
      : GameServerRequest("GetShootoutLeaderboard"), id(std::move(id)), roundInfo(roundInfo) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string id;
  // Empty asks for the whole shootout.
  const std::optional<RoundInfo> roundInfo;
};
