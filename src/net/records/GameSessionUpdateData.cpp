/*
 * Maps the state after a turn; the shot, gimme and concession records call this first and then add
 * their own fields.
 */
#include "net/records/GameSessionUpdateData.h"

void GameSessionUpdateData::Fields(XmlFields& f) {
  f.Attribute("NextUserActorNum", nextUserActorNum);
  f.Attribute("IsPlayerHoleComplete", isPlayerHoleComplete);
  f.Attribute("IsHoleComplete", isHoleComplete);
  f.Attribute("IsGameComplete", isGameComplete);
  f.List("HoleScores", "e", holeScores);
  f.List("TotalScores", "e", totalScores);
  // The XML name differs from the member: HoleData fills holeSessions.
  f.List("HoleData", "e", holeSessions);
}
