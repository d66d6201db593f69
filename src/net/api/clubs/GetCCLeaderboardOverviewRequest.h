/*
 * Asks the game server for a summary of the club leaderboards, with goal and XP overviews, each
 * for all clubs and for the player's own.
 */
#pragma once
#include "clubs/ClubLeaderboards.h"
#include "net/transport/game/GameServerRequest.h"

struct GetCCLeaderboardOverviewResponse : BaseResponse {
  bool isGoalComplete = false;
  CCOverviewData allClubsGoalOverview, myClubGoalOverview, allClubsXPOverview, myClubXPOverview;
  void Fields(XmlFields& f);
};

class GetCCLeaderboardOverviewRequest final : public GameServerRequest<GetCCLeaderboardOverviewResponse> {
 public:
  GetCCLeaderboardOverviewRequest() : GameServerRequest("GetCCLeaderboardOverview") {}
};
