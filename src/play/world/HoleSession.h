#pragma once
#include <memory>

#include "play/world/CourseData.h"

struct CoverageIncludeDef;
struct HoleDef;

// The tee of a hole that decides a tie.
struct TieBreakInfo {
  std::string teeId;
  std::int32_t teeDistance = 0;
  TeeNode teeNode;
  void Fields(XmlFields& f);
};

// One hole of a game: where it is, the pin, the wind, and what was decided for it alone.
struct HoleSession {
  std::string id, courseId;
  std::string courseName;  // set when holes are numbered by their place in the round
  std::int32_t holeNumber = 0;
  std::string holeDefUrl, pinId, teeId;

  // Miles per hour and degrees, each with its variation and what the display swings by
  float windSpeed = 0, windSpeedVar = 0, windSpeedJit = 0, windDirection = 0, windDirectionVar = 0;
  float windDirectionJit = 0;
  std::string flagImage, teeMarkers;
  bool isExtraHole = false, isTieBreakHole = false;
  TieBreakInfo tieBreakInfo;

  // Filled while the game is played
  std::shared_ptr<const HoleDef> holeDef;
  std::shared_ptr<const CoverageIncludeDef> coverageIncludeDef;
  bool isComplete = false;

  void Fields(XmlFields& f);
};
