/*
 * Fills a game's starting data from XML and looks up a player's equipment in it.
 * GameSetupData::Fields takes simple settings from attributes and larger parts from child
 * elements. Tee nodes and power-ups can come in either form, which ReadElementsOrText settles. The
 * lookups by player id search the lists that Fields has filled, so it has to run before them.
 */
#include "net/records/GameSetupData.h"

#include "engine/data/Text.h"
#include "net/records/WireForms.h"

// A list that arrives as elements, or as their escaped text in an attribute.
template <class T>
static void ReadElementsOrText(XmlFields& f, const char* name, const char* item, std::vector<T>& list) {
  // The element form is read first. A non-empty attribute of the same name then replaces its
  // result, while an empty one leaves it alone.
  f.List(name, item, list);
  f.Attribute(name, [&](const std::string& escaped) {
    if (escaped.empty()) return;
    std::string text = escaped;
    // The text is often escaped twice. Then the first parse yields only text.
    if (const XmlDocument whole("<list>" + text + "</list>"); !XmlFields(whole).FirstChild())
      XmlFields(whole).Text(text);
    // The text can hold several elements side by side, so it needs the list element as a single
    // root. For example, "&lt;tee/&gt;" has no child at the first parse, is reduced to "<tee/>"
    // and gives one tee here. Text that arrives as "<tee/>" skips that step.
    const XmlDocument document("<list>" + text + "</list>");
    // Drops what the element form gave, so that no entry appears twice.
    list.clear();
    XmlFields(document).List(nullptr, item, list);
  });
}

void GameSetupData::Fields(XmlFields& f) {
  f.Attribute("GameId", gameId);
  f.Attribute("GameType", gameType);
  f.Attribute("InitialNumPlayers", initialNumPlayers);
  f.Attribute("SwingDeviceType", AsNumber{swingDeviceType});
  f.Attribute("ShotClockSeconds", shotClockSeconds);
  f.Attribute("GreenSpeed", greenSpeed);
  f.Attribute("FlagImage", flagImage);
  f.Attribute("TeeMarkers", teeMarkers);
  // Both "1" and "True" are listed as spellings of true.
  f.Attribute("UseRealisticTerrain", TrueFor(useRealisticTerrain, {"1", "True"}));
  f.Attribute("RestrictSlowMeter", restrictSlowMeter);
  f.Attribute("CustomClubSetPublishedId", customClubSetPublishedId);
  f.Attribute("CoinEntryFee", coinEntryFee);
  f.Attribute("HioChallengeAmount1", hioChallengeAmount1);
  f.Attribute("HioChallengeAmount2", hioChallengeAmount2);
  f.Attribute("HioChallengeAmount3", hioChallengeAmount3);
  f.Attribute("TournamentId", tournamentId);
  f.Attribute("TournamentPath", tournamentPath);
  f.Attribute("TournamentGroupId", tournamentGroupId);
  // PlayType is the XML name of the round type, which is handled as a number.
  f.Attribute("PlayType", AsNumber{tournamentRoundType});
  f.Attribute("TournamentLeaderboardVersion", tournamentLeaderboardVersion);
  f.Attribute("PassCount", passCount);
  f.Attribute("SuperPassCount", superPassCount);
  f.Attribute("IsBattle", isBattle);
  f.Attribute("IsSuperPassAvailable", isSuperPassAvailable);
  f.Attribute("UtcBattleEndMilliseconds", utcBattleEndMilliseconds);
  f.List("TurfWarState", "e", turfWarState);
  f.Element("CourseData", courseData);
  // The definition sits one level deeper, in a lowercase "course" inside "Course". Without the
  // outer element, courseDef is left untouched.
  if (XmlFields course = f.FirstChild("Course")) course.Element("course", courseDef);
  f.List("HoleData", "e", holeSessions);
  ReadElementsOrText(f, "TeeNodes", "tee", teeNodes);
  f.Element("HioChallengeHoles", hioChallengeData);
  f.Element("Teams", teams);
  f.List("BagIds", "e", bagItems);
  f.List("BallIds", "e", ballItems);
  f.List("ClubIds", "e", clubSets);
  f.List("BallEffects", "e", ballEffects);
  ReadElementsOrText(f, "PowerUps", "powerUpDef", powerUpItems);
  f.Element("Clubs", clubDefWrapper);
  f.Element("Balls", ballSetWrapper);
}

void GameSetupData::ClubSet::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  // One attribute holds all ids, parted by semicolons: "12;15" becomes "12" and "15". The
  // assignment replaces earlier ids instead of adding to them.
  f.Attribute("ClubIds", [this](const std::string& text) { clubIds = Split(text, ";"); });
}

void GameSetupData::BallSetWrapper::Fields(XmlFields& f) { f.List("balls", "ballSet", ballSetDefs); }

// Returns the first entry whose userId matches, so a later duplicate is never seen. The result
// refers into the vector itself and must not be used after the vector has changed or gone. If
// there is no match, it throws std::invalid_argument with the id at the end of the message.
template <class T>
static const T& GetByUserId(const std::vector<T>& all, const std::string& userId, const char* message) {
  for (const T& one : all) {
    if (one.userId == userId) return one;
  }
  throw std::invalid_argument(message + userId);
}
const GameSetupData::ClubSet& GameSetupData::GetClubSetByPlayerId(const std::string& playerId) const {
  return GetByUserId(clubSets, playerId, "Unable to find club set for player with id = ");
}
const BallItemData& GameSetupData::GetBallItemByPlayerId(const std::string& playerId) const {
  return GetByUserId(ballItems, playerId, "Unable to find ball set for player with id = ");
}
// Having no power-ups is a normal case: the result is then empty, and nothing is thrown. A player
// can have several, which are returned as copies in list order, so changing them does not affect
// the setup.
std::vector<PowerUpItemData> GameSetupData::FindPowerUpItemsByPlayerId(const std::string& playerId) const {
  std::vector<PowerUpItemData> found;
  for (const PowerUpItemData& item : powerUpItems) {
    if (item.userId == playerId) found.push_back(item);
  }
  return found;
}
