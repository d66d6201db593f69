/*
 * Maps awards from XML elements; the tournament kind extends the plain one, and AwardWrapper puts
 * progress and level values around an award.
 */
#include "net/records/PlayerAwards.h"

void PlayerAwardData::Fields(XmlFields& f) {
  f.Element("AwardKey", awardKey);
  f.Element("Level", level);
  f.Element("Value", value);
  f.Element("ValueType", valueType);
}

void TournamentAwardData::Fields(XmlFields& f) {
  PlayerAwardData::Fields(f);
  f.Element("TournamentID", tournamentId);
  f.Element("TournamentName", tournamentName);
  f.Element("TournamentFileLocation", tournamentFileLocation);
}

void AwardWrapper::Fields(XmlFields& f) {
  // The award is held by value as the base type, so tournament details are not kept here.
  f.Element("Award", award);
  f.Element("AwardType", awardType);
  f.Element("Progress", progress);
  f.List("LevelValues", "AwardLevelValue", levelValues);
}
