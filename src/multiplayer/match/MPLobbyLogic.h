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

// Helpers shared by the commands that set up multiplayer games.
namespace MPLobbyLogic {
using HoleGroup = MpGameIdentifier::HoleGroup;

const MobileConfig::Multiplayer& Config();

// Creates the opponent from a profile, and saves their record against this player.
std::shared_ptr<Player> TakeOpponent(const GetProfileRequest& profile);

// Courses and holes available for multiplayer games
std::vector<HoleGroup> ValidHoleGroups();  // what HoleGroup::Any can stand for
bool IsValidCourse(const std::string& courseId, HoleGroup group);
std::vector<std::string> GetValidCourseIds(const std::vector<CourseOfferData>& courses, HoleGroup group);
std::vector<std::string> GetValidCourseIds(const std::vector<CourseCode>& courses, HoleGroup group);  // of a coin room

// Returns a random item. `items` must not be empty.
template <class T>
T GetRandomItem(const std::vector<T>& items) {
  return items.at(std::size_t(Random::Range(0, int(items.size()))));
}
}  // namespace MPLobbyLogic
