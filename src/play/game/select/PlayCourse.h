#pragma once
#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"
#include "net/api/game/GetCourseListRequest.h"
#include "play/world/CourseConfig.h"
#include "state/game/PracticePuttingConfig.h"
#include "state/game/session/StrokePlayType.h"

// The player's choices for a new game, passed from screen to screen.
struct PlayCourse {
  std::optional<CourseOfferData> courseData;  // what the server offers under `serverCourseId`
  const CourseConfig::Course* selectedCourse = nullptr;
  GameMode gameMode = GameMode::Practice;
  GameType gameType = GameType::StrokePlay;
  std::string serverCourseId;
  StrokePlayType holeSelection = StrokePlayType::Full18;
  std::string teeId, pinId;
  WindSpeed windSpeed = WindSpeed::Default;
  GreenSpeed greenSpeed = GreenSpeed::Standard;
  std::optional<PracticeGreen> practicePuttingGreen;

  bool HasRandomHoles() const {
    return holeSelection == StrokePlayType::Random3 || holeSelection == StrokePlayType::Random1;
  }
};
