/*
 * Asks the game server for the goal leaderboard of one week. The reply extends the XP
 * leaderboard's reply with the goal's name and replacements, but the request takes no page number.
 */
#pragma once
#include "net/api/clubs/GetCCXPLeaderboardRequest.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "net/transport/game/GameServerRequest.h"

struct GetCCGoalLeaderboardResponse : GetCCXPLeaderboardResponse {
  std::string goalName;
  std::vector<PlayerGoal::Replacement> goalReplacements;
  void Fields(XmlFields& f);
};

class GetCCGoalLeaderboardRequest final : public GameServerRequest<GetCCGoalLeaderboardResponse> {
 public:
  GetCCGoalLeaderboardRequest(std::int32_t weekIndex, bool clubLeaderboard)
      : GameServerRequest("GetCCGoalLeaderboard"), weekIndex(weekIndex), clubLeaderboard(clubLeaderboard) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::int32_t weekIndex;
  /* Sent as CountryClubLeaderboardType, so the type is a two-way choice. */
  const bool clubLeaderboard;
};
