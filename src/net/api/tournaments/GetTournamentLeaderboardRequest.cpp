/*
 * Maps a leaderboard answer to nested structs: the leaderboard holds tiers, a tier holds score
 * rows, and a row holds one list of pars and one of scores by round. The user's own score is read
 * beside the leaderboard and reuses the same row type.
 */
#include "net/api/tournaments/GetTournamentLeaderboardRequest.h"

// A list item needs a struct with its own Fields, so even this single number is wrapped; its
// attribute is called attValue.
void RoundPar::Fields(XmlFields& f) { f.Attribute("attValue", par); }

void RoundScore::Fields(XmlFields& f) { f.Attribute("attValue", score); }

void LeaderboardScoreItem::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("Pos", pos);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("TotalPar", totalPar);
  f.Attribute("Country", country);
  f.List("RoundPars", "e", roundPars);
  f.List("RoundScores", "e", roundScores);
}

void LeaderboardTierItem::Fields(XmlFields& f) {
  f.Attribute("TierName", tierName);
  f.Attribute("TierCode", tierCode);
  f.Attribute("CutlinePosition", cutlinePosition);
  f.Attribute("CutlineScore", cutlineScore);
  f.List("Scores", "e", scores);
}

void TournamentLeaderboard::Fields(XmlFields& f) {
  f.Attribute("RoundCount", roundCount);
  f.Attribute("HasPlayoffRound", hasPlayoffRound);
  f.List("Tiers", "e", tiers);
}

void TournamentUserScore::Fields(XmlFields& f) {
  f.Attribute("TierName", tierName);
  f.Attribute("TierCode", tierCode);
  f.Element("Score", score);
}

void GetTournamentLeaderboardResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Leaderboard", leaderboard);
  f.Element("UserScore", userScore);
}
