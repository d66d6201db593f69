/*
 * Keeps the slots of a custom course and answers what the editing steps ask about them. Slots hold
 * copies of real holes, which are told apart by holeGuid. The queries look only at the first
 * CountSlots() slots, while RemoveHoleFromCourse(), and through it UpdateSlot(), searches all 18,
 * including a back nine that is switched off.
 */
#include "clubs/courses/CountryClubCreateCourseData.h"

#include <algorithm>

#include "engine/data/FindFirst.h"

using Data = CountryClubCreateCourseData;

Data::CountryClubCreateCourseData(std::vector<RealCourse> realCourses) : realCourses(std::move(realCourses)) {}

// Holes that are no longer offered leave their slots empty.
Data::CountryClubCreateCourseData(const CCVirtualCourse& edited, std::vector<RealCourse> offered)
    : course(edited), isNewCourse(false), hasBack9(edited.holes.size() > 9), realCourses(std::move(offered)) {
  // The smaller size guards both arrays, as the course may have fewer or more holes than there are
  // slots.
  for (std::size_t i = 0; i < std::min(edited.holes.size(), holes.size()); ++i) {
    const std::string& id = edited.holes[i].holeGuid;
    // A repeated id fills only its first slot: A, B, A becomes A, B, empty.
    if (IsHoleOnCourse(id)) continue;
    for (const RealCourse& from : realCourses) {
      const auto hole = std::ranges::find(from.holes, id, &RealHole::holeGuid);
      if (hole != from.holes.end()) holes[i] = Slot{*hole, from.courseCode, from.courseName};
    }
  }
}

bool Data::IsCompleteCourse() const {
  return std::all_of(holes.begin(), holes.begin() + std::ptrdiff_t(CountSlots()),
                     [](const auto& slot) { return slot.has_value(); });
}

static bool Holds(const std::optional<Data::Slot>& slot, const std::string& holeGuid) {
  return slot && slot->hole.holeGuid == holeGuid;
}
bool Data::IsHoleOnCourse(const std::string& holeGuid) const {
  return std::any_of(holes.begin(), holes.begin() + std::ptrdiff_t(CountSlots()),
                     [&](const auto& slot) { return Holds(slot, holeGuid); });
}

int Data::Par() const {
  int par = 0;
  for (std::size_t i = 0; i < CountSlots(); ++i) par += holes[i] ? holes[i]->hole.par : 0;
  return par;
}

void Data::UpdateSlot(std::size_t index, const Slot& slot) {
  const Slot placed = slot;  // `slot` may refer to an element of `holes`
  // Makes placing a hole a move: putting the hole of slot 2 into slot 5 empties slot 2 first.
  // Without this the hole would be on the course twice.
  RemoveHoleFromCourse(placed.hole.holeGuid);
  holes.at(index) = placed;
}
bool Data::RemoveHoleFromCourse(const std::string& holeGuid) {
  const auto found = std::ranges::find_if(holes, [&](const auto& slot) { return Holds(slot, holeGuid); });
  if (found == holes.end()) return false;
  found->reset();
  return true;
}

std::vector<const CourseConfig::Course*> Data::ConfigCourses() const {
  std::vector<const CourseConfig::Course*> known;
  for (const RealCourse& real : realCourses) {
    const auto* config = CourseConfig::Instance().FindByCourseId(real.courseCode);
    // Real courses without a config are left out, and those that share one yield it once.
    if (config && std::ranges::count(known, config) == 0) known.push_back(config);
  }
  return known;
}
const RealCourse* Data::FindRealCourse(const CourseConfig::Course& config) const {
  return FindFirst(realCourses, [&](const RealCourse& real) {
    // Compares addresses, so the config must be the object that CourseConfig itself holds, such as
    // one from ConfigCourses().
    return CourseConfig::Instance().FindByCourseId(real.courseCode) == &config;
  });
}

std::string Data::HoleIds() const {
  std::string ids;
  for (std::size_t i = 0; i < CountSlots(); ++i) {
    // The comma is added for empty slots too, so that positions are kept: A, empty, C gives
    // "A,,C".
    if (i) ids += ',';
    if (holes[i]) ids += holes[i]->hole.holeGuid;
  }
  return ids;
}
