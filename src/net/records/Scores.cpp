/*
 * Maps total scores and hole scores to XML, with tie-break details nested in the hole score and
 * their bonuses nested in those.
 */
#include "net/records/Scores.h"

void TotalScore::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("TeamId", teamId);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("TotalSkinsWon", totalSkinsWon);
}

void HoleScore::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("TeamId", teamId);
  f.Attribute("HoleScore", holeScore);
  f.Attribute("SkinsWon", skinsWon);
  f.Attribute("SkinsLost", skinsLost);
  f.Attribute("PointsAwarded", pointsAwarded);
  f.Element("CoinGameTieBreakData", coinGameTieBreakData);
}

void HoleScore::Bonus::Fields(XmlFields& f) {
  // Key and value are child elements here, unlike the attributes used by the other records, so
  // they must not be switched to Attribute.
  f.Element("key", key);
  f.Element("value", value);
}

void HoleScore::CoinGameTieBreakData::Fields(XmlFields& f) {
  f.Attribute("Surface", surface);
  f.Attribute("SurfacePenalty", surfacePenalty);
  f.Attribute("DistanceToPin", distanceToPin);
  f.Attribute("Score", score);
  f.List("Bonus", "e", bonuses);
}
