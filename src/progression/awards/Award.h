#pragma once
#include "engine/data/XmlFields.h"

ENUM(AwardLevel, Tin, Bronze, Silver, Gold, Platinum, Crystal, Diamond)

// An award that a player earned, as the server reports it.
struct Award {
  std::string awardId;
  AwardLevel awardLevel = AwardLevel::Tin;
  std::int32_t rank = 0;
  float quantity = 0;
  std::string tourneyId;
  std::int32_t qtype = 0;
  void Fields(XmlFields& f);
};

// One threshold of an award that has levels.
struct AwardLevelValue {
  AwardLevel level = AwardLevel::Tin;
  float value = 0;
  void Fields(XmlFields& f);
};
