#include "clubs/CCEventSeasonStats.h"

void CCEventSeasonStats::Fields(XmlFields& f) {
  f.Attribute("Type", type);
  f.Attribute("Wins", wins);
  f.Attribute("Losses", losses);
  f.Attribute("HighestPlayerScoreName", highestPlayerScoreName);
  f.Attribute("HighestPlayerScoreValue", highestPlayerScoreValue);
  f.Attribute("HighestClubScore", highestClubScore);
  f.Attribute("HighestFinish", highestFinish);
  f.Attribute("PreviousFinish", previousFinish);
}
