/*
 * Maps a resumable game to XML and finds one player's state in it. The top record first maps the
 * setup it inherits, then its own attributes, then the nested awards, player states and shootout.
 * Each player state in turn maps its holes.
 */
#include "net/records/ResumeGameData.h"

#include "net/records/Teams.h"
#include "net/records/WireForms.h"

void ResumeGameData::Fields(XmlFields& f) {
  // The base version is hidden by this one, so without this call the setup's own fields would not
  // be mapped.
  GameSetupData::Fields(f);
  f.Attribute("IsHioChallengeActive", isHioChallengeActive);
  f.Attribute("NextUserActorNum", nextUserActorNum);
  f.Attribute("SkinValuePerHole", skinValuePerHole);
  f.Attribute("TotalSkinsChallengeAmount", totalSkinsChallengeAmount);
  f.Attribute("SkinsCarriedOver", skinsCarriedOver);
  f.Attribute("TotalSkinsPotValue", totalSkinsPotValue);
  f.List("Awards", "e", awards);
  // The XML name is "GameData" although the member is gameState; renaming the member must leave
  // the string alone.
  f.List("GameData", "e", gameState);
  f.Element("Shootout", shootout);
}

void ResumeGameData::HoleState::Fields(XmlFields& f) {
  f.Attribute("Score", score);
  f.Attribute("IsComplete", isComplete);
  f.Attribute("GIR", isGIR);
  f.Attribute("Fairway", isFairway);
  f.Attribute("Putts", putts);
  f.Attribute("HasConcededHole", hasConcededHole);
  f.Attribute("SkinsWon", skinsWon);
  f.Attribute("SkinsLost", skinsLost);
  f.Attribute("Penalty", penalty);
  f.Attribute("Distance", distance);
  f.Attribute("Surface", surface);
  f.Attribute("PointsAwarded", pointsAwarded);
}

void ResumeGameData::GameState::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("Rank", rank);
  f.Attribute("FinalPosition", VectorText{finalPosition});
  f.Attribute("SurfaceId", surfaceId);
  f.Attribute("SurfaceDepth", surfaceDepth);
  f.Attribute("FinalLieAngle", finalLieAngle);
  f.Attribute("FootAngle", footAngle);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("TournamentId", tournamentId);
  f.Attribute("TournamentPath", tournamentPath);
  f.Attribute("TournamentGroupId", tournamentGroupId);
  f.Attribute("TournamentLeaderboardVersion", tournamentLeaderboardVersion);
  f.Attribute("PlayType", AsNumber{tournamentRoundType});
  f.Attribute("Type", type);
  f.Attribute("TournamentSubtype", tournamentSubType);
  f.Attribute("GameType", gameType);
  // Both pass flags are matched against a list of accepted spellings, so "True", "true" and "1"
  // all count as set.
  f.Attribute("UsePass", TrueFor(usePass, {"True", "true", "1"}));
  f.Attribute("UseSuperPass", TrueFor(useSuperPass, {"True", "true", "1"}));
  f.Attribute("RestrictSlowMeter", restrictSlowMeter);
  f.List("Holes", "e", holes);
}

void ResumeGameData::Shootout::Fields(XmlFields& f) {
  f.Attribute("ShootoutId", shootoutId);
  f.Attribute("SectionId", sectionId);
  f.Attribute("RoundNumber", roundNumber);
  f.Attribute("RoundCycle", roundCycle);
  f.Attribute("NumOfHoles", numOfHoles);
  ReadValues(f, "UserIds", userIds);
}

// Scans in list order and returns the first match, compared with case. The reference points into
// gameState, so it is valid only until that vector changes or this record is destroyed. An unknown
// id throws instead of giving an empty state, so callers must pass the id of a player in this
// game.
const ResumeGameData::GameState& ResumeGameData::GetGameStateByUserId(const std::string& userId) const {
  for (const GameState& one : gameState) {
    if (one.userId == userId) return one;
  }
  throw std::invalid_argument("Could not find game state for userId: " + userId);
}
