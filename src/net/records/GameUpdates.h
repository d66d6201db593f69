#pragma once
#include "net/records/HitBallData.h"

// A player has conceded a hole or a putt to the opponent.
struct ConcededData : GameSessionUpdateData {
  std::string concedeReceiverUserId, concederUserId;
  void Fields(XmlFields& f);
};

struct HoleConcededData : ConcededData {
  void Fields(XmlFields& f);
};

struct PuttConcededData : ConcededData {};

// The ball was close enough to count as holed.
struct GimmeData : GameSessionUpdateData {
  std::int32_t experience = 0;  // 0: unchanged
  NextShotPotential nextShotPotential = NextShotPotential::None;
  std::int32_t totalPutts = 0;
  std::vector<Award> awards;
  std::vector<NewLevelMessage> newLevelMessages;
  void Fields(XmlFields& f);
};

// A player gave up the hole.
struct PickUpBallData : GameSessionUpdateData {};
