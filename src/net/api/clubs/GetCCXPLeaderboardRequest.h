/*
 * Asks the game server for one page of the XP leaderboard. The reply keeps the player's own club
 * apart from the ranking. GetCCGoalLeaderboardResponse derives from it, so changes here reach that
 * reply too.
 */
#pragma once
#include "clubs/ClubLeaderboards.h"
#include "net/transport/game/GameServerRequest.h"

struct GetCCXPLeaderboardResponse : BaseResponse {
  std::int64_t utcEndTime = 0;
  /* Can be empty, so check it before use. */
  std::optional<CCLeaderboardData> myCountryClubLeaderboardData;
  CountryClubLeaderboard countryClubLeaderboardData;
  void Fields(XmlFields& f);
};

class GetCCXPLeaderboardRequest final : public GameServerRequest<GetCCXPLeaderboardResponse> {
 public:
  GetCCXPLeaderboardRequest(std::int32_t weekIndex, bool clubLeaderboard, std::int32_t pageIndex)
      : GameServerRequest("GetCCXPLeaderboard"),
        weekIndex(weekIndex),
        clubLeaderboard(clubLeaderboard),
        pageIndex(pageIndex) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::int32_t weekIndex;
  const bool clubLeaderboard;
  const std::int32_t pageIndex;
};
