/*
 * Reads the reply with a bracket's matches from XML into a map from round number to matches. The
 * result's Fields walks through the rounds and has each match element read into a new entry of
 * that round's list, while the match's own Fields ties its values to element names.
 */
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
  // Leaves the optional unset, which differs from an element without rounds: that gives a present
  // but empty map.
  if (!scores) return;
  bracketTournamentScores.emplace();
  for (XmlFields round : scores.Children()) {
    // The rest of the name is a hash of the record's type.
    if (!std::string_view(round.Name()).starts_with("KeyValueOfintArrayOfBracketTournamentRoundScoreData")) {
      round.Fail("not a round");
    }
    const XmlFields key = round.FirstChild("Key"), value = round.FirstChild("Value");
    if (!key || !value) round.Fail("a round without its number or its matches");
    std::int32_t number = 0;
    std::vector<BracketTournamentRoundScoreData> matches;
    round.Element("Key", number);
    for (XmlFields match : value.Children()) {
      if (!match.Is("BracketTournamentRoundScoreData")) match.Fail("not a match");
      match.Value(matches.emplace_back());
    }
    // emplace doesn't overwrite: a second round 2 returns false here and is reported as a failure.
    if (!bracketTournamentScores->emplace(number, std::move(matches)).second)
      round.Fail("a second time the same round");
  }
}
