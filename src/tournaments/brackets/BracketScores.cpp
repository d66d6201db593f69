#include "tournaments/brackets/BracketScores.h"

void BracketTournamentRoundScoreData::Fields(XmlFields& f) {
  f.Element("Number", number);
  f.Element("CsUserId1", csUserId1);
  f.Element("UserName1", username1);
  f.Element("Score1", score1);
  f.Element("CsUserId2", csUserId2);
  f.Element("UserName2", username2);
  f.Element("Score2", score2);
  f.Element("WinnerCsUserId", winnerCsUserId);
}

void BracketTournamentScoresResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  const XmlFields scores = f.FirstChild("BracketTournamentScores");
  if (!scores) return;
  bracketTournamentScores.emplace();
  for (XmlFields round : scores.Children()) {
    // The rest of the name is a hash of the record's type.
    if (!std::string_view(round.Name()).starts_with("KeyValueOfintArrayOfBracketTournamentRoundScoreData")) {
      round.Fail("not a round");
    }
    std::int32_t number = 0;
    std::vector<BracketTournamentRoundScoreData> matches;
    round.Element("Key", number);
    round.List("Value", "BracketTournamentRoundScoreData", matches);
    if (!bracketTournamentScores->emplace(number, std::move(matches)).second)
      round.Fail("a second time the same round");
  }
}
