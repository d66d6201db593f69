#pragma once
#include <string>
#include <vector>

#include "engine/object/ProcessWide.h"
#include "net/records/CourseOffer.h"
#include "play/world/CourseConfig.h"

struct CourseOfferData;
struct GameSession;
struct HoleSession;

// Rules about courses: who plays from which tee, how a hole is dressed, and which courses are open.
namespace CourseLogic {
// Of the active game. They throw when the player has no tee on that hole.
std::string FindTeeCode(const std::string& playerId, int holeNumber);
std::string FindTeeCodeIfAny(const std::string& playerId, int holeNumber);  // empty: they have no tee there
std::string FindTeeCode(const std::string& playerId);                       // on the hole being played
std::string FindActiveTeeCode();                                            // of the player whose turn it is
bool HasCustomTees(const std::string& playerId);    // a tournament whose tees differ from hole to hole
std::string TeeColorToName(const std::string& id);  // "BLUE TEE"

// In yards or metres, as the player has chosen.
int GetScorecardDistance(const HoleSession& hole, const std::string& teeId, const std::string& pinId);

// Of the hole being played.
inline constexpr const char* defaultFlagId = "Default";
std::string GetTeeMarkerAssetId(const GameSession* game);  // empty: it has no markers
std::string GetFlagAssetId(const GameSession& game);

bool IsCourseLocked(const CourseConfig::Course& course);
std::vector<const CourseConfig::Course*> OrderedListOfCourses();  // by the level that opens them
// Those of the server's courses on which matches are played, in the same order, each with its level.
std::vector<CourseOfferData> FilteredMatchPlayCourses(const std::vector<CourseOfferData>& serverCourses);
std::string GetCourseDescription(const std::string& id);

// Where a link wants to lead. The flow that chooses a game reads and clears them.
inline ProcessWide<std::string> deepLinkedCourseId;
inline ProcessWide<CourseOffer::CourseType> deepLinkedGameMode;
bool IsDeepLinked();
}  // namespace CourseLogic
