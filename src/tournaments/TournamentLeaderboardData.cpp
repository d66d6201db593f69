/*
 * Maps the call router's leaderboard rows, and the result that wraps them, to XML elements, and
 * looks up a row's score by round.
 */
#include "tournaments/TournamentLeaderboardData.h"

void TournamentLeaderboardData::Fields(XmlFields& f) {
  PlayerBaseData::Fields(f);
  f.Element("Position", position);
  f.Element("Round1Score", round1Score);
  f.Element("Round2Score", round2Score);
  f.Element("Round3Score", round3Score);
  f.Element("Round4Score", round4Score);
  f.Element("FinalScore", finalScore);
  f.Element("PlayoffScore", playoffScore);
  f.Element("CreatorCsUserId", creatorCsUserId);
  f.Element("Payout", payout);
  f.Element("Prize", prize);
}

// The record only has scores of rounds that have begun.
std::string TournamentLeaderboardData::GetRoundScore(int index, int /*currentRoundIndex*/) const {
  // Pointers avoid copying four strings for one lookup. Their order fixes the indices: 0 is round
  // 1 and 3 is round 4, while -1 and 4 give "-".
  const std::string* scores[] = {&round1Score, &round2Score, &round3Score, &round4Score};
  return index >= 0 && index < int(std::size(scores)) ? *scores[index] : "-";
}

void TournamentLeaderboardResult::Fields(XmlFields& f) {
  // The base fields of the reply come before the rows.
  CallRouterResult::Fields(f);
  f.List("TournamentLeaderboardDataArray", "TournamentLeaderboardData", tournamentLeaderboardData);
}
