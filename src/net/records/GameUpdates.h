#pragma once
#include "net/records/HitBallData.h"

// What every end of a hole other than by a shot changes.
struct GameSessionUpdateData {
  std::int32_t nextUserActorNum = 0;  // -1: the game is over
  bool isHoleComplete = false, isPlayerHoleComplete = false;
  std::vector<HoleScore> holeScores;
  std::vector<TotalScore> totalScores;
  std::vector<HoleSession> holeSessions;  // holes that were added
  void Fields(XmlFields& f);
};

// A player gave the hole to the other.
struct ConcededData : GameSessionUpdateData {
  std::string concedeReceiverUserId, concederUserId;
  void Fields(XmlFields& f);
};

struct HoleConcededData : ConcededData {
  void Fields(XmlFields& f);
};

struct PuttConcededData : ConcededData {
  void Fields(XmlFields& f);
};

// The ball was close enough to count as holed.
struct GimmeData : GameSessionUpdateData {
  std::int32_t experience = 0;  // 0: unchanged
  bool isGameComplete = false;
  NextShotPotential nextShotPotential = NextShotPotential::None;
  std::int32_t totalPutts = 0;
  std::vector<Award> awards;
  std::vector<NewLevelMessage> newLevelMessages;
  void Fields(XmlFields& f);
};

// A player gave up the hole.
struct PickUpBallData : GameSessionUpdateData {
  bool isGameComplete = false;
  void Fields(XmlFields& f);
};
