/*
 * Turns a loaded profile into an opponent, and filters courses by what the course configuration
 * offers for a group of holes. Both GetValidCourseIds() overloads pass through one template to
 * IsValidCourse(), so a single course and a list follow the same rules.
 */
#include "multiplayer/match/MPLobbyLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "net/api/players/GetProfileRequest.h"
#include "play/world/course/CourseSelectLogic.h"
#include "state/player/PlayerLogic.h"

namespace MPLobbyLogic {
using CourseSelectLogic::IsHoleGroupVisible;

const MobileConfig::Multiplayer& Config() { return MobileConfigRepository::Vars().multiplayer; }

// The request must already have its response.
std::shared_ptr<Player> TakeOpponent(const GetProfileRequest& profile) {
  const auto player = PlayerLogic::CreatePlayerFromProfile(profile, false);
  player->userId = profile.userId;  // else the profile would be requested again
  if (profile.response->multiPlayerResultsTotals && profile.response->totalHeadToHeadResults) {
    // The reply counts from the opponent's side: their wins are this player's losses.
    MultiPlayerStatData record = *profile.response->totalHeadToHeadResults;
    // Swaps in a copy, so the response stays as received: 5 wins and 2 losses there are saved as 2
    // wins and 5 losses.
    std::swap(record.wins, record.losses);
    PlayerLogic::UpdateUserStatData(profile.userId, record);
  }
  return player;
}

std::vector<HoleGroup> ValidHoleGroups() {
  return {HoleGroup::Random1, HoleGroup::Random3, HoleGroup::Front9, HoleGroup::Back9};
}

// With back9 hidden, Any9 and Any are refused, while Random1 and Random3 depend on their own
// settings alone. Front9 and Back9 reach the default, so a course has to be checked with Any9 or
// Any before one nine is picked.
static bool IsOffered(const CourseConfig::StrokePlay& course, HoleGroup group) {
  const bool hasBothNines = IsHoleGroupVisible(course.front9) && IsHoleGroupVisible(course.back9);
  const bool has1 = IsHoleGroupVisible(course.random1), has3 = IsHoleGroupVisible(course.random3);
  switch (group) {
    case HoleGroup::Random1: return has1;
    case HoleGroup::Random3: return has3;
    case HoleGroup::Any9: return hasBothNines;
    case HoleGroup::Any: return has1 && has3 && hasBothNines && IsHoleGroupVisible(course.full18);
    default: return false;  // other groups aren't offered for matches
  }
}
bool IsValidCourse(const std::string& courseId, HoleGroup group) {
  const auto* course = CourseConfig::Instance().FindByCourseId(courseId);
  // The lookup can give null, so that is tested first. The stroke play entry must also carry the
  // same id as the course.
  return course && IsOffered(course->strokePlay, group) && !course->comingSoon && course->strokePlay.id == courseId;
}

template <class T>
static std::vector<std::string> ValidIds(const std::vector<T>& courses, HoleGroup group) {
  // Keeps the order and any duplicates of the input. The list can end up empty, which
  // GetRandomItem() doesn't accept.
  std::vector<std::string> ids;
  for (const T& course : courses) {
    if (IsValidCourse(course.courseId, group)) ids.push_back(course.courseId);
  }
  return ids;
}
std::vector<std::string> GetValidCourseIds(const std::vector<CourseOfferData>& courses, HoleGroup group) {
  return ValidIds(courses, group);
}
std::vector<std::string> GetValidCourseIds(const std::vector<CourseCode>& courses, HoleGroup group) {
  return ValidIds(courses, group);
}
}  // namespace MPLobbyLogic
