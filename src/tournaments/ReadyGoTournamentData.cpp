/*
 * Maps a tournament that begins when enough players came to XML elements, on top of the base
 * fields. Rounds nest their own mapping.
 */
#include "tournaments/ReadyGoTournamentData.h"

void ReadyGoTournamentData::Fields(XmlFields& f) {
  // Without this call the record would lack its id, name, status and platform ids.
  BaseTournamentData::Fields(f);
  f.Element("Course", course);
  f.Element("CourseMode", courseMode);
  f.Element("CourseName", courseName);
  f.List("Rounds", "Round", rounds);
  f.Element("GreenSpeed", greenSpeed);
  f.Element("WindSpeed", windSpeed);
  f.Element("HoleLocation", holeLocation);
  f.Element("CurrentPlayers", currentPlayers);
  f.Element("MaxPlayers", maxPlayers);
  f.Element("ScoresPosted", scoresPosted);
  f.Element("Purse", purse);
  f.Element("Tier", tier);
  f.Element("UtcSignupEnd", utcSignupEnd);
  f.Element("IsPlayerEntered", isPlayerEntered);
  // Optional, unlike Tier above, whose default is a real tier and can't express that there is
  // none.
  f.Element("PlayerEntryTier", playerEntryTier);
  f.Element("ShortId", shortId);
  f.Element("ReadyGoRootTourneyId", readyGoRootTourneyId);
}
