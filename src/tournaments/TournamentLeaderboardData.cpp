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

void TournamentLeaderboardResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("TournamentLeaderboardDataArray", "TournamentLeaderboardData", tournamentLeaderboardData);
}
