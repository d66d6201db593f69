#pragma once
#include <array>
#include <vector>

#include "clubs/ClubCourses.h"
#include "play/world/CourseConfig.h"

// A club's custom course while it is being edited. Each real hole can be used only once.
struct CountryClubCreateCourseData {
  struct Slot {
    RealHole hole;
    std::string courseCode, courseName;  // where the hole comes from
  };

  CountryClubCreateCourseData() = default;
  explicit CountryClubCreateCourseData(std::vector<RealCourse> realCourses);  // for a new course
  CountryClubCreateCourseData(const CCVirtualCourse& edited, std::vector<RealCourse> realCourses);

  CCVirtualCourse course;
  bool isNewCourse = true, hasBack9 = false;
  std::array<std::optional<Slot>, 18> holes;  // without a back nine only the first 9 count; the others are kept
  std::vector<RealCourse> realCourses;

  std::size_t CountSlots() const { return hasBack9 ? 18 : 9; }
  bool IsCompleteCourse() const;
  bool IsHoleOnCourse(const std::string& holeGuid) const;
  int Par() const;  // of the holes so far
  void UpdateSlot(std::size_t index, const Slot& slot);
  bool RemoveHoleFromCourse(const std::string& holeGuid);

  std::vector<const CourseConfig::Course*> ConfigCourses() const;  // the real courses that this client knows
  const RealCourse* FindRealCourse(const CourseConfig::Course& config) const;

  std::string HoleIds() const;  // joined by commas, as the server wants them
};
