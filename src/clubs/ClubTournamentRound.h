#pragma once
#include "clubs/ClubCourses.h"
#include "clubs/CountryClubCourseSettings.h"
#include "core/terms/TournamentEnums.h"

// A round of a club tournament that is being made.
struct ClubTournamentRound {
  CCCourse selectedCourse;
  std::optional<CCCourse::PinConfigOption> pinSelection;
  LevelOption courseMode, teeSelection, windSelection, greenSpeedSelection;
  LevelOption playTypeSelection, roundDurationSelection;
  LevelOption shotClockSelection;  // in seconds, "0" for none
  bool useCustomClubs = false;
  CutlineType cutLinesType = CutlineType::None;
  std::string cutLinesValue;  // players, per cent or shots
};
