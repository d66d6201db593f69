/*
 * Requests the weekly club leaderboard from the game server without parameters and keeps its rows
 * in a vector.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"

// A club on the weekly leaderboard.
struct ClubLeaderboardEntry {
  // Numbers start at 0, so a 0 may also mean that the value was not filled in.
  std::int32_t csClubId = 0, rank = 0, level = 0, xp = 0, memberCount = 0, clubLevel = 0, clubLevelMax = 0;
  std::int32_t clubNextLevel = 0, clubMemberCount = 0, clubMemberLimit = 0, clubOfficerCount = 0;
  std::int32_t clubOfficerLimit = 0, clubCreditsRankedRounds = 0;
  // These XP values are 64-bit, unlike xp above, so don't store them in an int32.
  std::int64_t clubTotalXP = 0, clubCurrentLevelMinXp = 0, clubNextLevelMinXp = 0;
  float clubCreditsEarned = 0;
  std::string name, clubName, imageUrl, clubImageUrl, ownerUsername, ownerCountry, ownerAvatarUrl;
  void Fields(XmlFields& f);
};

struct GetCountryClubLeaderboardResponse : BaseResponse {
  std::vector<ClubLeaderboardEntry> countryClubLeaderboardWeekly;
  void Fields(XmlFields& f);
};

class GetCountryClubLeaderboardRequest final : public GameServerRequest<GetCountryClubLeaderboardResponse> {
 public:
  GetCountryClubLeaderboardRequest() : GameServerRequest("GetCountryClubLeaderboard") {}
};
