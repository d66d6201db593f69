/*
 * Adapts the call router's leaderboard rows to ITournamentLeaderboardData. Names, country and
 * level come from PlayerBaseData, the scores from the row itself, and the two amounts from its
 * payout and prize. TournamentLeaderboardResult is the reply that carries the rows.
 */
#pragma once
#include "net/records/PlayerSearchData.h"
#include "tournaments/ITournamentLeaderboardData.h"
#include "tournaments/TournamentPrizes.h"

// A leaderboard row sent by the call router. Scores are strings, since some of them say why there is no score.
struct TournamentLeaderboardData final : PlayerBaseData, ITournamentLeaderboardData {
  std::int32_t position = 0;
  std::string round1Score, round2Score, round3Score, round4Score, finalScore;
  std::int32_t playoffScore = 0, creatorCsUserId = 0;
  std::optional<TournamentPayoutPrizeData> payout;
  std::shared_ptr<TournamentPrizeData> prize;
  void Fields(XmlFields& f);

  // Passed on unchanged, whereas PagedLeaderboardData has to add 1.
  std::int32_t Position() const override { return position; }
  std::string Username() const override { return username; }
  std::string UserId() const override { return userId; }
  std::string Country() const override { return country; }
  std::int32_t Level() const override { return level; }
  std::string GetRoundScore(int index, int currentRoundIndex) const override;
  std::string FinalScore() const override { return finalScore; }
  // A row without a payout gives a default Decimal, so callers needn't check for one; the prize
  // below is handled alike.
  Decimal PayoutPurse() const override { return payout ? payout->purse : Decimal(); }
  Decimal PrizeDollarValue() const override { return prize ? prize->dollarValue : Decimal(); }
};

// Owns its rows by value; copying a row shares its prize, which is held by a shared pointer.
struct TournamentLeaderboardResult : CallRouterResult {
  std::vector<TournamentLeaderboardData> tournamentLeaderboardData;
  void Fields(XmlFields& f);
};
