#pragma once
#include "engine/data/Random.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/api/game/GetCourseListRequest.h"

class GetProfileRequest;
struct Player;
namespace MobileConfig {
struct Multiplayer;
}

// What the ways into a game with others share.
namespace MPLobbyLogic {
using HoleGroup = MpGameIdentifier::HoleGroup;

const MobileConfig::Multiplayer& Config();

// Who the others are: their record against this player is kept, too.
std::shared_ptr<Player> TakeOpponent(const GetProfileRequest& profile);

// Which courses and holes such a game may get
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
