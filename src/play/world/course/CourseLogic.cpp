/*
 * Answers questions about tees, distances, markers, flags and course lists from the current game
 * and the configuration. The lookups of markers and flags go from the most specific setting to the
 * most general and take the first that isn't empty. The two course lists share one sort by unlock
 * level. The functions keep no state, but those about tees need a current game.
 */
#include "play/world/course/CourseLogic.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"
#include "net/api/game/GetCourseListRequest.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/CourseUnlockMode.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace CourseLogic {
// Returns the first match, or an empty string if the player has no tee on that hole; FindTeeCode
// turns that into an exception.
std::string FindTeeCodeIfAny(const std::string& playerId, int holeNumber) {
  for (const TeeCode& tee : GameLogic::Game().teeCodes) {
    if (tee.userId == playerId && tee.holeNumber == holeNumber) return tee.code;
  }
  return {};
}
std::string FindTeeCode(const std::string& playerId, int holeNumber) {
  const std::string code = FindTeeCodeIfAny(playerId, holeNumber);
  if (code.empty()) throw std::out_of_range("Could not find tee assignment for player with id = " + playerId);
  return code;
}
std::string FindTeeCode(const std::string& playerId) {
  // The index counts from 0 and hole numbers from 1.
  return FindTeeCode(playerId, GameLogic::Game().currentHoleIndex + 1);
}
std::string FindActiveTeeCode() { return FindTeeCode(GameLogic::ActiveSession().player->userId); }

// True if a player's tees differ between holes of a tournament. Comparing neighbours is enough: A,
// A, B differ at the last step, while a single code throughout gives false.
bool HasCustomTees(const std::string& playerId) {
  if (GameLogic::Game().tournamentId.empty()) return false;
  std::string previous;
  for (const TeeCode& tee : GameLogic::Game().teeCodes) {
    if (tee.userId != playerId) continue;
    if (!previous.empty() && tee.code != previous) return true;
    previous = tee.code;
  }
  return false;
}

std::string TeeColorToName(const std::string& id) {
  const TeeNode* tee = FindFirst(GameLogic::Game().teeNodes, &TeeNode::id, id);
  const std::string name = tee ? tee->name : "";
  // The suffix completes the name to "Championship tee"; other names get " tee". An unknown id
  // leaves the name empty.
  return ToUpper(StringTable::GetString(name + (EqualsIgnoringCase(name, "Champion") ? "ship tee" : " tee")));
}

// Par 3 holes are measured to the current pin; other holes have a fixed distance for each tee.
static int ScorecardYards(const HoleDef& hole, const std::string& teeId, const std::string& pinId) {
  const auto *tee = hole.FindRenderObjectPosition(teeId), *pin = hole.FindRenderObjectPosition(pinId);
  if (hole.holeData.par == 3 && tee && pin) {
    // Three feet make a yard. If the tee or the pin has no position, the fixed distance below is
    // used, and 0 if the tee has no definition either.
    return MathHelper::RoundToTheRightInt(MathHelper::GetDistanceXY(tee->position, pin->position) / 3);
  }
  const TeeDef* teeDef = hole.FindTeeDef(teeId);
  return teeDef ? teeDef->distance : 0;
}

int GetScorecardDistance(const HoleSession& hole, const std::string& teeId, const std::string& pinId) {
  constexpr double metresPerYard = 0.9144;
  const int yards = hole.holeDef ? ScorecardYards(*hole.holeDef, teeId, pinId) : 0;
  // The conversion drops the fraction: 155 yards are 141.73 metres and are shown as 141.
  return OptionsLogic::UsesStandardMeasurement() ? yards : int(yards * metresPerYard);
}

// The hole's own markers come first, then the game's, then the course's override for the hole, and
// last the course's default. Without a game or a course definition there may be no id, and the
// result is empty.
std::string GetTeeMarkerAssetId(const GameSession* game) {
  if (!game) {
    DebugUtils::LogWarning("No game session exists.");
    return {};
  }
  const auto hole = game->ActiveHoleSession();
  if (!hole->teeMarkers.empty()) return hole->teeMarkers;
  if (!game->teeMarkerAssetId.empty()) return game->teeMarkerAssetId;
  if (!game->courseDef) {
    DebugUtils::LogWarning("No course definition.");
    return {};
  }
  const auto* ofHole = game->courseDef->FindAssetOverride(hole->id);
  return ofHole && !ofHole->teeMarkerId.empty() ? ofHole->teeMarkerId : game->courseDef->teeMarkerId;
}

std::string GetFlagAssetId(const GameSession& game) {
  const auto hole = game.ActiveHoleSession();
  const CourseDef* course = game.courseDef.get();  // null for a club's own course
  const bool isInGroup = course && !game.tournamentGroupId.empty();
  const auto* ofGroup = isInGroup ? course->FindTournamentGroupFlagOverride(game.tournamentGroupId) : nullptr;
  const auto* ofHole = course ? course->FindAssetOverride(hole->id) : nullptr;
  // The candidates are all built before the loop starts, so `hole->holeDef` must be set even if an
  // earlier id wins.
  for (const std::string& id :
       {hole->flagImage, game.flagAssetId, ofGroup ? ofGroup->flagId : "", ofHole ? ofHole->flagId : "",
        hole->holeDef->holeData.flagId, course ? course->flagId : ""}) {
    if (!id.empty()) return id;
  }
  return defaultFlagId;
}

bool IsCourseLocked(const CourseConfig::Course& course) {
  if (SwingDeviceManager::IsDeviceMode() || !MobileConfigRepository::CourseUnlockMode()) return false;
  const Player& player = *PlayerLogic::CurrentPlayer();
  // Reaching the level exactly is enough: a course of level 10 opens at level 10.
  return player.level < course.unlocksAtLevel && !player.isDirectPayer;
}

// Courses of the same level keep their order.
template <class Course, class Level>
static std::vector<Course> InOrderOf(const std::vector<Course>& courses, Level level) {
  std::vector<Course> sorted;
  for (const Course& course : courses) {
    // `upper_bound` finds the place behind courses of the same level; `lower_bound` would reverse
    // them.
    sorted.insert(std::ranges::upper_bound(sorted, std::invoke(level, course), {}, level), course);
  }
  return sorted;
}

// The pointers refer to the shared configuration and are valid only as long as its courses stay in
// place.
std::vector<const CourseConfig::Course*> OrderedListOfCourses() {
  std::vector<const CourseConfig::Course*> courses;
  for (const CourseConfig::Course& course : CourseConfig::Instance().course) courses.push_back(&course);
  return InOrderOf(courses, &CourseConfig::Course::unlocksAtLevel);
}

std::vector<CourseOfferData> FilteredMatchPlayCourses(const std::vector<CourseOfferData>& serverCourses) {
  const auto isChallengeOrRange = [](const std::string& id) {
    return id.find("_SC_") != std::string::npos || id.find("_DR_") != std::string::npos;
  };
  std::vector<CourseOfferData> kept;
  for (const CourseOfferData& offer : serverCourses) {
    const CourseConfig::Course* course = CourseConfig::Instance().FindByCourseId(offer.courseId);
    if (!course || isChallengeOrRange(course->courseId) || !course->useInMatchPlay) continue;
    // The level has to be copied from the configuration here, because the sort below reads it from
    // the offer.
    kept.emplace_back(offer).courseUnlockLevel = course->unlocksAtLevel;
  }
  return InOrderOf(kept, &CourseOfferData::courseUnlockLevel);
}

std::string GetCourseDescription(const std::string& id) {
  return std::string(Trim(StringTable::GetString(id + "_Desc")));
}

bool IsDeepLinked() {
  return !deepLinkedCourseId->empty() && *deepLinkedGameMode == CourseOffer::CourseType::StrokePlay;
}
}  // namespace CourseLogic
