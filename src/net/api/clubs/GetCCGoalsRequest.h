/*
 * Asks the game server for the club's goals, which come with its rank on the goal leaderboard.
 */
#pragma once
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "net/transport/game/GameServerRequest.h"

struct GetCCGoalsResponse : BaseResponse {
  GoalData countryClubGoals;
  /* Stays 0 until a reply is mapped. */
  std::int32_t ccGoalLeaderboardRank = 0;
  void Fields(XmlFields& f);
};

class GetCCGoalsRequest final : public GameServerRequest<GetCCGoalsResponse> {
 public:
  GetCCGoalsRequest() : GameServerRequest("GetCCGoals") {}
};
