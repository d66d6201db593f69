/*
 * Looks up a club's own course by its code, lists the holes it is made of, and tells whether a
 * tournament still depends on it; the nodes lead straight into the clubs' records, so nothing is
 * copied.
 */
#include "ClubCourses.h"

#include "TournamentRecords.h"

namespace localserver {

pugi::xml_node FindClubCourse(const World& world, const std::string& code) {
  for (const auto club : world.clubs.first_child().children("club")) {
    for (const auto course : club.children("VirtualCourse")) {
      if (course.child_value("Code") == code) return course;
    }
  }
  return {};
}

std::vector<HolePlace> HolesOf(const pugi::xml_node& clubCourse) {
  std::vector<HolePlace> holes;
  for (const auto hole : clubCourse.child("Holes").children()) {
    holes.push_back({hole.child_value("CourseCode"), hole.child("HoleNum").text().as_int()});
  }
  return holes;
}

bool IsInUse(const World& world, const std::string& code) {
  for (const Contest* tournament : Tournaments(world)) {
    // Rounds of finished tournaments don't hold a course, only those running or still to come.
    if (tournament->IsOver()) continue;
    for (const auto round : RecordOf(*tournament).child("Rounds").children()) {
      if (round.child("Course").child_value("Code") == code) return true;
    }
  }
  return false;
}

}  // namespace localserver
