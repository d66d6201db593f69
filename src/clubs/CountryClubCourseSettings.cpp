/*
 * Maps tournament form options and the free tournament period to XML elements. The quoted names
 * belong to the format, so renaming a member must not change them.
 */
#include "clubs/CountryClubCourseSettings.h"

void LevelOption::Fields(XmlFields& f) {
  f.Element("Value", value);
  f.Element("Text", text);
  f.Element("Level", level);
  f.Element("IsBracket", isBracket);
  f.Element("Type", type);
}

void CustomClubSetData::Fields(XmlFields& f) {
  f.Element("CustomClubSetFreeCountryClubTournamentEnabled", freeTournamentEnabled);
  f.Element("CustomClubSetFreeCountryClubTournamentUtcStart", freeTournamentUtcStart);
  f.Element("CustomClubSetFreeCountryClubTournamentUtcEnd", freeTournamentUtcEnd);
}
