/*
 * Decides what the course selection offers by comparing an item's visibility with the current
 * swing device mode. The checks for courses, hole groups and challenges go through IsVisible once
 * a null pointer or an absent group has been treated as hidden. Nothing is cached, so an answer
 * holds only for the device mode at the time of the call.
 */
#include "play/world/course/CourseSelectLogic.h"

#include "state/devices/SwingDeviceManager.h"

namespace CourseSelectLogic {
bool IsVisible(CourseConfig::Visibility visibility) {
  switch (visibility) {
    case CourseConfig::Visibility::Normal: return !SwingDeviceManager::IsDeviceMode();
    case CourseConfig::Visibility::SkyTrak: return SwingDeviceManager::IsSkyTrakMode();
    // Only All is shown in every mode; a value without a case of its own is hidden.
    default: return visibility == CourseConfig::Visibility::All;
  }
}

bool IsCourseVisible(const CourseConfig::Course* course) { return course && IsVisible(course->visibility); }
bool IsHoleGroupVisible(const std::optional<CourseConfig::HoleGroup>& group) {
  return group && IsVisible(group->visibility);
}
bool IsChallengeVisible(const CourseConfig::Challenge* challenge) {
  return challenge && IsVisible(challenge->visibility);
}

bool HasVisibleStrokePlay(const CourseConfig::Course& course) {
  const CourseConfig::StrokePlay& play = course.strokePlay;
  // One visible group is enough, but an empty id hides stroke play whatever its groups say.
  return !play.id.empty() && (IsHoleGroupVisible(play.front9) || IsHoleGroupVisible(play.back9) ||
                              IsHoleGroupVisible(play.full18) || IsHoleGroupVisible(play.random3));
}
bool HasVisibleChallenges(const CourseConfig::Course& course) {
  return std::ranges::any_of(course.challenges, IsVisible, &CourseConfig::Challenge::visibility);
}

std::string GetHoleGroupImage(const std::optional<CourseConfig::HoleGroup>& group, const std::string& defaultImage) {
  return group && !group->image.empty() ? group->image : defaultImage;
}
}  // namespace CourseSelectLogic
