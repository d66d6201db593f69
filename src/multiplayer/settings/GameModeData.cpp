#include "multiplayer/settings/GameModeData.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "core/strings/EnumConverter.h"
#include "engine/data/Random.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/CourseSelectLogic.h"

const CourseOfferData* GameModeData::SelectedCourseData() const {
  if (!selectedCourse) return nullptr;
  const auto found = std::ranges::find(courseData, selectedCourse->strokePlay.id, &CourseOfferData::courseId);
  if (found != courseData.end()) return &*found;
  DebugUtils::LogError("Course Does Not Exist " + selectedCourse->courseId);
  return nullptr;
}

void GameModeData::SetRandomCourse() {
  std::vector<const CourseConfig::Course*> open;
  for (const CourseOfferData& offer : courseData) {
    const auto* course = CourseConfig::Instance().FindMatchPlayByCourseId(offer.courseId);
    if (course && !CourseLogic::IsCourseLocked(*course) && CourseSelectLogic::IsCourseVisible(course)) {
      open.push_back(course);
    }
  }
  if (open.empty()) return;
  selectedCourse = randomCourse = open[std::size_t(Random::Range(0, std::int32_t(open.size())))];
  randomCourseSelected = true;
}

std::string GameModeData::TeeText(const TeeNode& tee) { return tee.name + " (" + tee.difficulty + ")"; }
std::string GameModeData::FindTeeText(const std::string& part) const {
  if (const auto* course = SelectedCourseData()) {
    for (const TeeNode& tee : course->teeNodes) {
      if (const std::string text = TeeText(tee); text.find(part) != std::string::npos) return text;
    }
  }
  return part;
}
std::string GameModeData::SavedTeeLocationToTeeId() const {
  if (const auto* course = SelectedCourseData()) {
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
  return "Easy";
}

WindSpeed GameModeData::SavedWindSpeedId() const { return EnumConverter::StringToWindSpeed(savedWindSpeed); }
GreenSpeed GameModeData::SavedGreenSpeedId() const { return EnumConverter::StringToGreenSpeed(savedGreenSpeed); }
