/*
 * Maps the XML attributes of a club's season to the struct's fields; only the type needs
 * converting, from a letter to an enum value.
 */
#include "clubs/CCEventSeasonStats.h"

#include "events/TurfWarLetters.h"

void CCEventSeasonStats::Fields(XmlFields& f) {
  f.Attribute("Type", [this](const std::string& letter) { type = EnumConverter::StringToSeasonType(letter); });
  f.Attribute("Wins", wins);
  f.Attribute("Losses", losses);
  f.Attribute("HighestPlayerScoreName", playerName);
  f.Attribute("HighestPlayerScoreValue", highestPlayerScoreValue);
  f.Attribute("HighestClubScore", highestClubScore);
  // This is the best place, not the latest.
  f.Attribute("HighestFinish", position);
  f.Attribute("PreviousFinish", lastFinishPosition);
}
