/*
 * Describes a leaderboard that arrives page by page and adapts its rows to
 * ITournamentLeaderboardData, so that screens can treat them like rows of the call router.
 * PagedLeaderboard owns its rows by value, and pointers to them last only as long as the page and
 * its unchanged list.
 */
#pragma once
#include "engine/data/XmlFields.h"
#include "tournaments/ITournamentLeaderboardData.h"

struct PagedRoundScore {
  std::string score;
  void Fields(XmlFields& f);
};

// A row of a leaderboard that comes in pages.
struct PagedLeaderboardData final : ITournamentLeaderboardData {
  std::string country, username, userId, totalScore;
  std::int32_t pos = 0, level = 0;  // pos: from 0
  Decimal winnings;
  std::vector<PagedRoundScore> roundScores;
  void Fields(XmlFields& f);

  // The interface counts from 1, so a pos of 0 becomes position 1.
  std::int32_t Position() const override { return pos + 1; }
  std::string Username() const override { return username; }
  std::string UserId() const override { return userId; }
  std::string Country() const override { return country; }
  std::int32_t Level() const override { return level; }
  std::string GetRoundScore(int index, int currentRoundIndex) const override;
  std::string FinalScore() const override { return totalScore; }
  // The record has a single amount, which answers both this and PrizeDollarValue.
  Decimal PayoutPurse() const override { return winnings; }
  Decimal PrizeDollarValue() const override { return winnings; }
};

// One page of a leaderboard, and the player's own row.
struct PagedLeaderboard {
  std::int32_t roundCount = 0, totalSize = 0, pageNumber = 0, pageSize = 0;
  std::string tierCode, tierName;
  bool hasPlayoffRound = false;
  // Separate from the list and optional, so check it before use.
  std::optional<PagedLeaderboardData> user;
  std::vector<PagedLeaderboardData> leaderboard;
  void Fields(XmlFields& f);
};
