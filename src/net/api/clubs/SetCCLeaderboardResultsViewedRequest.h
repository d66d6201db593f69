/*
 * Tells the game server that a week's leaderboard results were viewed.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

class SetCCLeaderboardResultsViewedRequest final : public GameServerRequest<> {
 public:
  /* Names the week. Set it before sending, or 0 goes out. */
  std::int64_t weekStart = 0;

  SetCCLeaderboardResultsViewedRequest() : GameServerRequest("SetCCLeaderboardResultsViewed") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("CCLeaderboardWeekStart", weekStart);
  }
};
