#pragma once
#include <memory>

#include "play/world/CourseData.h"

struct CoverageIncludeDef;
struct HoleDef;

// The tee of a tie-break hole.
struct TieBreakInfo {
  std::string teeId;
  std::int32_t teeDistance = 0;
  TeeNode teeNode;
  void Fields(XmlFields& f);
};

// One hole of a game, with its pin and wind.
struct HoleSession {
  std::string id, courseId;
  std::string courseName;  // set when holes are numbered by their place in the round
  std::int32_t holeNumber = 0;
  std::string holeDefUrl, pinId, teeId;

  // Miles per hour and degrees. `Var` is the variation, `Jit` the jitter of the display.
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
