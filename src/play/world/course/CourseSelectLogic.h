#pragma once
#include "play/world/CourseConfig.h"

// The contents of the course selection, which depend on the connected swing device.
namespace CourseSelectLogic {
bool IsVisible(CourseConfig::Visibility visibility);
bool IsCourseVisible(const CourseConfig::Course* course);
bool IsHoleGroupVisible(const std::optional<CourseConfig::HoleGroup>& group);
bool IsChallengeVisible(const CourseConfig::Challenge* challenge);
bool HasVisibleStrokePlay(const CourseConfig::Course& course);
bool HasVisibleChallenges(const CourseConfig::Course& course);
std::string GetHoleGroupImage(const std::optional<CourseConfig::HoleGroup>& group, const std::string& defaultImage);
}  // namespace CourseSelectLogic
