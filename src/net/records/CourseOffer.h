/*
 * Describes a course on offer: which halves it has, what it costs, where it may be used and which
 * pin settings can be chosen.
 */
#pragma once
#include "engine/data/XmlFields.h"

// A course that games and tournaments can be played on.
struct CourseOffer {
  struct PinConfigOption {
    std::string code, label;
    void Fields(XmlFields& f);
  };

  NESTED_ENUM(CourseType, None, StrokePlay, SkillChallenge, DrivingRange)

  std::string id, code, name, userFriendlyName;
  CourseType courseType = CourseType::None;
  bool hasFront9 = false, hasBack9 = false;
  // Whole numbers, 0 until Fields sets them, so 0 alone does not tell a free course from an unread
  // one.
  std::int32_t greenFee9Holes = 0, greenFee18Holes = 0, greenFeeCtth = 0;
  bool excludeFromStrokePlay = false, isUserCreatedTournamentAllowed = false;
  std::vector<PinConfigOption> pinConfigOptions;

  void Fields(XmlFields& f);
};
