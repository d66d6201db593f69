/*
 * Ties the setup of one hole in a game, with its pin, tee, wind and tie-break tee, to XML names.
 */
#include "play/world/HoleSession.h"

void TieBreakInfo::Fields(XmlFields& f) {
  f.Attribute("TeeId", teeId);
  f.Attribute("TeeDistance", teeDistance);
  f.Element("TeeNode", teeNode);
}

// `holeDef`, `coverageIncludeDef` and `isComplete` are left out because they are state of the
// running game. `HoleXmlPath` only supplies the address in `holeDefUrl`, not the definition
// itself.
void HoleSession::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("CourseId", courseId);
  f.Attribute("CourseName", courseName);
  f.Attribute("HoleNumber", holeNumber);
  f.Attribute("HoleXmlPath", holeDefUrl);
  f.Attribute("PinId", pinId);
  f.Attribute("TeeId", teeId);
  f.Attribute("WindSpeed", windSpeed);
  f.Attribute("WindSpeedVar", windSpeedVar);
  f.Attribute("WindSpeedJit", windSpeedJit);
  f.Attribute("WindDirection", windDirection);
  f.Attribute("WindDirectionVar", windDirectionVar);
  f.Attribute("WindDirectionJit", windDirectionJit);
  f.Attribute("FlagImage", flagImage);
  f.Attribute("TeeMarkers", teeMarkers);
  f.Attribute("IsExtraHole", isExtraHole);
  f.Attribute("IsTieBreakHole", isTieBreakHole);
  f.Element("TieBreakInfo", tieBreakInfo);
}
