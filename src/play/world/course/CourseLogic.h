#pragma once
#include <string>
#include <vector>

#include "engine/object/ProcessWide.h"
#include "net/records/CourseOffer.h"
#include "play/world/CourseConfig.h"

struct CourseOfferData;
struct GameSession;
struct HoleSession;

// Rules about courses: the players' tees, the flag and tee markers of a hole, and which courses are unlocked.
namespace CourseLogic {
// Tees in the active game. The functions throw if the player has no tee on that hole.
std::string FindTeeCode(const std::string& playerId, int holeNumber);
std::string FindTeeCodeIfAny(const std::string& playerId, int holeNumber);  // empty: no tee there
std::string FindTeeCode(const std::string& playerId);                       // on the hole being played
std::string FindActiveTeeCode();                                            // of the player whose turn it is
bool HasCustomTees(const std::string& playerId);    // a tournament whose tees differ from hole to hole
std::string TeeColorToName(const std::string& id);  // "BLUE TEE"

// In yards or metres, as the player has chosen.
int GetScorecardDistance(const HoleSession& hole, const std::string& teeId, const std::string& pinId);

// Assets of the hole being played.
inline constexpr const char* defaultFlagId = "Default";
std::string GetTeeMarkerAssetId(const GameSession* game);  // empty: no markers
std::string GetFlagAssetId(const GameSession& game);

bool IsCourseLocked(const CourseConfig::Course& course);
std::vector<const CourseConfig::Course*> OrderedListOfCourses();  // by unlock level
// The server's courses that allow match play, sorted by unlock level, which is filled in.
std::vector<CourseOfferData> FilteredMatchPlayCourses(const std::vector<CourseOfferData>& serverCourses);
std::string GetCourseDescription(const std::string& id);

// The course and mode that a deep link asks for. The flow that chooses a game reads and clears them.
inline ProcessWide<std::string> deepLinkedCourseId;
inline ProcessWide<CourseOffer::CourseType> deepLinkedGameMode;
bool IsDeepLinked();
}  // namespace CourseLogic
