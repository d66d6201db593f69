#pragma once
#include "clubs/ClubCourses.h"
#include "clubs/CountryClubCourseSettings.h"
#include "core/terms/TournamentEnums.h"
#include "play/world/CourseConfig.h"

// A round of a club tournament that is being made.
struct ClubTournamentRound {
  CCCourse selectedCourse;
  const CourseConfig::Course* courseConfig = nullptr;  // absent for a course that this client doesn't know
  std::optional<CCCourse::PinConfigOption> pinSelection;
  LevelOption courseMode, teeSelection, windSelection, greenSpeedSelection;
  LevelOption playTypeSelection, roundDurationSelection;
  LevelOption shotClockSelection;  // in seconds, "0" for none
  bool useCustomClubs = false;
  CutlineType cutLinesType = CutlineType::None;
  std::string cutLinesValue;  // players, per cent or shots
};
