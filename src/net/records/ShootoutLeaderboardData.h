#pragma once
#include "engine/data/XmlFields.h"

// The leaderboard of one group in a shootout round, sorted by rank.
struct ShootoutLeaderboardData {
  struct Result {
    std::string playerId, userId, userName;
    std::int32_t ranking = 0, holesCompleted = 0, totalScore = 0, totalParScore = 0;
    void Fields(XmlFields& f);
  };

  std::string shootoutSectionId;
  std::string hash;  // changes whenever the leaderboard does
  std::int32_t roundNumber = 0, roundCycle = 0, bucketId = 0, cutoffRank = 0;
  std::vector<Result> results;

  void Fields(XmlFields& f);
};
