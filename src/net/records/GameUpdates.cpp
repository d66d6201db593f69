#include "net/records/GameUpdates.h"

void GameSessionUpdateData::Fields(XmlFields& f) {
  f.Attribute("NextUserActorNum", nextUserActorNum);
  f.Attribute("IsHoleComplete", isHoleComplete);
  f.Attribute("IsPlayerHoleComplete", isPlayerHoleComplete);
  f.List("HoleScores", "e", holeScores);
  f.List("TotalScores", "e", totalScores);
  f.List("HoleData", "e", holeSessions);
}

void ConcededData::Fields(XmlFields& f) {
  GameSessionUpdateData::Fields(f);
  f.Attribute("ConcedeReceiverUserId", concedeReceiverUserId);
  f.Attribute("ConcederUserId", concederUserId);
}

void HoleConcededData::Fields(XmlFields& f) {
  ConcededData::Fields(f);
  isHoleComplete = true;  // whatever the server says
}

void PuttConcededData::Fields(XmlFields& f) { ConcededData::Fields(f); }

void GimmeData::Fields(XmlFields& f) {
  GameSessionUpdateData::Fields(f);
  f.Attribute("Experience", experience);
  f.Attribute("IsGameComplete", isGameComplete);
  f.Attribute("NextShotPotential", nextShotPotential);
  f.Attribute("TotalPutts", totalPutts);
  f.List("Awards", "e", awards);
  f.List("NewLevelMessages", "e", newLevelMessages);
}

void PickUpBallData::Fields(XmlFields& f) {
  GameSessionUpdateData::Fields(f);
  f.Attribute("IsGameComplete", isGameComplete);
}
