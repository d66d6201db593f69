#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"

namespace localserver {

// The courses that clubs have put together of others' holes. They stand in the record of their club, as the store sends
// them.

struct HolePlace {
  std::string courseId;  // of the course on which the hole lies
  int number = 0;        // on that course
};

pugi::xml_node FindClubCourse(const World& world, const std::string& code);  // none: no club has it
std::vector<HolePlace> HolesOf(const pugi::xml_node& clubCourse);            // in the order in which they are played
bool IsInUse(const World& world, const std::string& code);                   // by a tournament that isn't over

}  // namespace localserver
