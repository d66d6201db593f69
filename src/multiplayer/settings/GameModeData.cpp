/*
 * Turns the saved settings, which are kept as texts, into ids for course, tee, pin, wind and
 * green, and draws random courses. Tees and pins are looked up through SelectedCourseData, so they
 * resolve only while the selected course is among `courseData`. OpenCourses is the common filter
 * of SetRandomCourse and OffersHoles, so for a random course only those hole groups are offered
 * for which a draw can succeed.
 */
#include "multiplayer/settings/GameModeData.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "core/strings/EnumConverter.h"
#include "engine/data/Random.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/CourseSelectLogic.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

const CourseOfferData* GameModeData::SelectedCourseData() const {
  if (!selectedCourse) return nullptr;
  // Offers are matched by the id of the stroke play data; the course's own `courseId` appears only
  // in the log. The returned pointer refers to an element of `courseData` and dangles once that
  // vector is refilled.
  const auto found = std::ranges::find(courseData, selectedCourse->strokePlay.id, &CourseOfferData::courseId);
  if (found != courseData.end()) return &*found;
  DebugUtils::LogError("Course Does Not Exist " + selectedCourse->courseId);
  return nullptr;
}

std::vector<const CourseConfig::Course*> GameModeData::OpenCourses() const {
  std::vector<const CourseConfig::Course*> open;
  for (const CourseOfferData& offer : courseData) {
    const auto* course = CourseConfig::Instance().FindMatchPlayByCourseId(offer.courseId);
    if (course && !CourseLogic::IsCourseLocked(*course) && CourseSelectLogic::IsCourseVisible(course)) {
      open.push_back(course);
    }
  }
  return open;
}

void GameModeData::SetRandomCourse(HoleGroup holes) {
  auto courses = OpenCourses();
  std::erase_if(courses, [&](const auto* course) { return !HasHoles(*course, holes); });
  // Without a fitting course the former selection stays, including the `randomCourseSelected`
  // flag.
  if (courses.empty()) return;
  selectedCourse = randomCourse = courses[std::size_t(Random::Range(0, std::int32_t(courses.size())))];
  randomCourseSelected = true;
}

bool GameModeData::HasHoles(const CourseConfig::Course& course, HoleGroup holes) const {
  // For all types but match play the groups depend on `savedGameMode`, so the answer can change
  // with the mode. `Any` fits every course, even one without groups.
  const auto groups = gameType == GameType::MatchPlay ? course.strokePlay.GetMatchPlayGroups()
                                                      : course.strokePlay.GetStrokePlayGroups(savedGameMode);
  return holes == HoleGroup::Any ||
         std::ranges::any_of(groups, [holes](const auto& group) { return group.second == holes; });
}
bool GameModeData::OffersHoles(HoleGroup holes) const {
  // A fixed course is judged by itself, whether or not it is locked. With no course selected the
  // answer is false.
  if (!randomCourseSelected) return selectedCourse && HasHoles(*selectedCourse, holes);
  return std::ranges::any_of(OpenCourses(), [&](const auto* course) { return HasHoles(*course, holes); });
}

std::string GameModeData::TeeText(const TeeNode& tee) { return tee.name + " (" + tee.difficulty + ")"; }
std::string GameModeData::FindTeeText(const std::string& part) const {
  if (const auto* course = SelectedCourseData()) {
    for (const TeeNode& tee : course->teeNodes) {
      // An empty `part` is contained in every text and so yields the first tee.
      if (const std::string text = TeeText(tee); text.find(part) != std::string::npos) return text;
    }
  }
  return part;
}
std::string GameModeData::SavedTeeLocationToTeeId() const {
  if (const auto* course = SelectedCourseData()) {
    // The whole text has to match: a tee "White" of difficulty "Medium" is found by "White
    // (Medium)", not by "White". FindTeeText completes such a part.
    const auto tee = std::ranges::find(course->teeNodes, savedTeeLocation, TeeText);
    if (tee != course->teeNodes.end()) return tee->id;
  }
  return "";
}
std::string GameModeData::SavedHoleLocationToPinId() const {
  if (const auto* course = SelectedCourseData()) {
    const auto pin = std::ranges::find(course->pins, savedHoleLocation, &CourseOption::name);
    if (pin != course->pins.end()) return pin->id;
  }
  // Reached without an available course as well as without a pin of the saved name.
  return "Easy";
}

WindSpeed GameModeData::SavedWindSpeedId() const { return EnumConverter::StringToWindSpeed(savedWindSpeed); }
GreenSpeed GameModeData::SavedGreenSpeedId() const { return EnumConverter::StringToGreenSpeed(savedGreenSpeed); }
