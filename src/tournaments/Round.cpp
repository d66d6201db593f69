/*
 * Maps rounds and their cutlines to XML elements, and searches a tournament's rounds for a
 * prescribed club set. A cutline is nested in its round.
 */
#include "tournaments/Round.h"

void Cutline::Fields(XmlFields& f) {
  f.Element("Type", type);
  // The member is called val, but the element is Value.
  f.Element("Value", val);
}

void Round::Fields(XmlFields& f) {
  f.Element("Number", number);
  f.Element("Course", course);
  f.Element("CourseMode", courseMode);
  f.Element("StartDate", startDate);
  f.Element("EndDate", endDate);
  f.Element("PlayType", playType);
  f.Element("IsPlayoff", isPlayoff);
  f.Element("GreenSpeed", greenSpeed);
  f.Element("WindSpeed", windSpeed);
  f.Element("HoleLocation", holeLocation);
  f.Element("UseRealisticTerrain", useRealisticTerrain);
  f.Element("CustomClubSetPublishedId", customClubSetPublishedId);
  f.Element("Cutline", cutline);
  f.Element("ShotClockSeconds", shotClockSeconds);
}

std::string GetSetOfTheWeekId(const std::vector<Round>& rounds) {
  for (const Round& round : rounds) {
    // The order of the rounds decides: ids "", "A" and "B" give "A". Later sets that differ are
    // not reported.
    if (!round.customClubSetPublishedId.empty()) return round.customClubSetPublishedId;
  }
  return {};
}
