#pragma once
#include "clubs/ClubCourses.h"
#include "clubs/CountryClubCourseSettings.h"
#include "core/terms/TournamentEnums.h"
#include "play/world/CourseConfig.h"

// A round of a club tournament that is being created.
struct ClubTournamentRound {
  CCCourse selectedCourse;
  const CourseConfig::Course* courseConfig = nullptr;  // null if this client doesn't know the course
  std::optional<CCCourse::PinConfigOption> pinSelection;
  LevelOption courseMode, teeSelection, windSelection, greenSpeedSelection;
  LevelOption playTypeSelection, roundDurationSelection;
  LevelOption shotClockSelection;  // in seconds, "0" for none
  bool useCustomClubs = false;
  CutlineType cutLinesType = CutlineType::None;
  std::string cutLinesValue;  // number of players, percent or shots
};
