#pragma once
#include "engine/data/XmlFields.h"

struct TeeNode {
  std::string id, legacyId, name, tierId, color, difficulty;
  std::int32_t order = 0;
  bool practice = false;
  void Fields(XmlFields& f);
};

// The tee from which a player starts a hole.
struct TeeCode {
  std::string userId, code;
  std::int32_t holeNumber = 0;
  void Fields(XmlFields& f);
};

// The course of a game.
struct CourseData {
  std::string courseId, courseDefUrl, courseLogo;
  bool hasFront9 = false, hasBack9 = false;
  std::vector<TeeCode> teeCodes;

  void Fields(XmlFields& f);
};
