#pragma once
#include <array>

#include "clubs/ClubCourses.h"

// A course that a club is putting together from holes of others.
struct CountryClubCreateCourseData {
  struct Slot {
    RealHole hole;
    RealCourse course;  // that it comes from
  };

  CCVirtualCourse course;
  bool isNewCourse = true, hasBack9 = false;
  std::array<std::optional<Slot>, 18> holes;  // without a back nine only the first 9 count

  std::string HoleIds() const;  // joined by commas, as the server wants them
};
