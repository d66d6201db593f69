/*
 * Maps the leaderboard of one bucket to XML, with its section, round and cycle as attributes and
 * the players' results as a list. The results are not sorted here, so their order is the one they
 * come in.
 */
#include "net/records/ShootoutLeaderboardData.h"

void ShootoutLeaderboardData::Fields(XmlFields& f) {
  f.Attribute("ShootoutSectionId", shootoutSectionId);
  f.Attribute("Hash", hash);
  f.Attribute("RoundNumber", roundNumber);
  f.Attribute("RoundCycle", roundCycle);
  f.Attribute("BucketId", bucketId);
  f.Attribute("CutoffRank", cutoffRank);
  f.List("Results", "e", results);
}

void ShootoutLeaderboardData::Result::Fields(XmlFields& f) {
  f.Attribute("PlayerId", playerId);
  f.Attribute("UserId", userId);
  f.Attribute("UserName", userName);
  f.Attribute("Ranking", ranking);
  f.Attribute("HolesCompleted", holesCompleted);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("TotalParScore", totalParScore);
}
