#pragma once
#include "engine/data/Random.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/api/game/GetCourseListRequest.h"

namespace MobileConfig {
struct Multiplayer;
}

// Which courses and holes a game with others may get.
namespace MPLobbyLogic {
using HoleGroup = MpGameIdentifier::HoleGroup;

const MobileConfig::Multiplayer& Config();

std::vector<HoleGroup> ValidHoleGroups();  // what "any" may become
bool IsValidCourse(const std::string& courseId, HoleGroup group);
std::vector<std::string> GetValidCourseIds(const std::vector<CourseOfferData>& courses, HoleGroup group);
std::vector<std::string> GetValidCourseIds(const std::vector<CourseCode>& courses, HoleGroup group);  // of a coin room

// One of them, each as likely as the others. The list isn't empty.
template <class T>
T GetRandomItem(const std::vector<T>& items) {
  return items.at(std::size_t(Random::Range(0, int(items.size()))));
}
}  // namespace MPLobbyLogic
