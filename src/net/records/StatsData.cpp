/*
 * Maps statistics and score history to XML, here with child elements instead of attributes. The
 * result records first map the call result they inherit and then their array. Statistics come in
 * several kinds, and the table from Kinds links each element name to the type to create.
 */
#include "net/records/StatsData.h"

void StatsData::Fields(XmlFields& f) {
  f.Element("Name", name);
  f.Element("ValueType", valueType);
  f.Element("Value", value);
}

void TierRecordStatsData::Fields(XmlFields& f) {
  // Name, value type and value are mapped only by the base, so each derived kind must call it.
  StatsData::Fields(f);
  f.Element("Tier", tier);
  f.Element("WinValue", winValue);
  f.Element("LossValue", lossValue);
  f.Element("TieValue", tieValue);
}

void PlayerRecordStatsData::Fields(XmlFields& f) {
  StatsData::Fields(f);
  f.Element("PlayerInfo", playerInfo);
  f.Element("WinValue", winValue);
  f.Element("LossValue", lossValue);
  f.Element("TieValue", tieValue);
}

void StatsResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("StatsDataArray", "StatsData", stats);
}

void ScoreHistoryData::Fields(XmlFields& f) {
  f.Element("CourseCode", courseCode);
  f.Element("CourseName", courseName);
  f.Element("CourseMode", courseMode);
  f.Element("RoundType", roundType);
  f.Element("Tier", tier);
  f.Element("Score", score);
  f.Element("ScoreDateTime", scoreDateTime);
  f.Element("TournamentID", tournamentId);
  f.Element("TournamentName", tournamentName);
  f.Element("TournamentFileLocation", tournamentFileLocation);
}

void ScoreHistoryResult::Fields(XmlFields& f) {
  CallRouterResult::Fields(f);
  f.List("ScoreHistoryDataArray", "ScoreHistoryData", scores);
}

// A new kind of statistic needs an entry here, under its exact element name, besides its own
// Fields.
XmlKinds<StatsData> StatsData::Kinds() {
  return {{"StatsData", Make<StatsData, StatsData>},
          {"TierRecordStatsData", Make<StatsData, TierRecordStatsData>},
          {"PlayerRecordStatsData", Make<StatsData, PlayerRecordStatsData>}};
}
