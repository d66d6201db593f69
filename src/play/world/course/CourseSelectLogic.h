#pragma once
#include "play/world/CourseConfig.h"

// What the choice of a course shows, which depends on the swing device that is connected.
namespace CourseSelectLogic {
bool IsVisible(CourseConfig::Visibility visibility);
bool IsCourseVisible(const CourseConfig::Course* course);
bool IsHoleGroupVisible(const std::optional<CourseConfig::HoleGroup>& group);
bool IsChallengeVisible(const CourseConfig::Challenge* challenge);
bool HasVisibleStrokePlay(const CourseConfig::Course& course);
bool HasVisibleChallenges(const CourseConfig::Course& course);
std::string GetHoleGroupImage(const std::optional<CourseConfig::HoleGroup>& group, const std::string& defaultImage);
}  // namespace CourseSelectLogic
