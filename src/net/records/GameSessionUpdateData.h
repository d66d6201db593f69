#pragma once
#include "net/records/Scores.h"
#include "play/world/HoleSession.h"

// The changes after a turn, whether it ended with a shot, a gimme, a concession or a timeout.
struct GameSessionUpdateData {
  std::int32_t nextUserActorNum = 0;  // -1: the game is over
  bool isPlayerHoleComplete = false, isHoleComplete = false, isGameComplete = false;
  std::vector<HoleScore> holeScores;
  std::vector<TotalScore> totalScores;
  std::vector<HoleSession> holeSessions;  // holes that were added
  void Fields(XmlFields& f);
};
