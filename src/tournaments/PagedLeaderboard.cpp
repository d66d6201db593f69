/*
 * Maps a page of a leaderboard to XML, mostly as attributes; the player's row and the lists are
 * nested elements. The rows use the same mapping in the list and as the player's own row.
 */
#include "tournaments/PagedLeaderboard.h"

void PagedRoundScore::Fields(XmlFields& f) { f.Attribute("attValue", score); }

void PagedLeaderboardData::Fields(XmlFields& f) {
  f.Attribute("Country", country);
  f.Attribute("Username", username);
  f.Attribute("UserId", userId);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("Pos", pos);
  f.Attribute("Level", level);
  f.Attribute("Winnings", winnings);
  f.List("RoundScores", "e", roundScores);
}

// Rounds that haven't begun may have a score of 0 already.
std::string PagedLeaderboardData::GetRoundScore(int index, int currentRoundIndex) const {
  // With four scores and a currentRoundIndex of 1, indices 0 and 1 give their scores, and 2 gives
  // "-" although an entry exists. The size check covers rows with fewer scores than rounds begun.
  const bool hasBegun = index >= 0 && index <= currentRoundIndex && index < int(roundScores.size());
  return hasBegun ? roundScores[std::size_t(index)].score : "-";
}

void PagedLeaderboard::Fields(XmlFields& f) {
  f.Attribute("RoundCount", roundCount);
  f.Attribute("TotalSize", totalSize);
  f.Attribute("PageNumber", pageNumber);
  f.Attribute("PageSize", pageSize);
  f.Attribute("TierCode", tierCode);
  f.Attribute("TierName", tierName);
  f.Attribute("HasPlayoffRound", hasPlayoffRound);
  f.Element("User", user);
  f.List("Leaderboard", "e", leaderboard);
}
