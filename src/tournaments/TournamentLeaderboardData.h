#pragma once
#include "net/records/PlayerSearchData.h"
#include "tournaments/TournamentPrizes.h"

// A row of a leaderboard, as the call router sends it. Scores are texts: some say why there is none.
struct TournamentLeaderboardData : PlayerBaseData {
  std::int32_t position = 0;
  std::string round1Score, round2Score, round3Score, round4Score, finalScore;
  std::int32_t playoffScore = 0, creatorCsUserId = 0;
  std::optional<TournamentPayoutPrizeData> payout;
  std::shared_ptr<TournamentPrizeData> prize;
  void Fields(XmlFields& f);
};

struct TournamentLeaderboardResult : CallRouterResult {
  std::vector<TournamentLeaderboardData> tournamentLeaderboardData;
  void Fields(XmlFields& f);
};
