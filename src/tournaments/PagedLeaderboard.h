#pragma once
#include "engine/data/XmlFields.h"

struct PagedRoundScore {
  std::string score;
  void Fields(XmlFields& f);
};

// A row of a leaderboard.
struct PagedLeaderboardData {
  std::string country, username, userId, totalScore;
  std::int32_t pos = 0, level = 0;
  double winnings = 0;
  std::vector<PagedRoundScore> roundScores;
  void Fields(XmlFields& f);
};

// One page of a leaderboard, and the player's own row.
struct PagedLeaderboard {
  std::int32_t roundCount = 0, totalSize = 0, pageNumber = 0, pageSize = 0;
  std::string tierCode, tierName;
  bool hasPlayoffRound = false;
  std::optional<PagedLeaderboardData> user;
  std::vector<PagedLeaderboardData> leaderboard;
  void Fields(XmlFields& f);
};
