/*
 * Translates between the server's texts for a choice of holes, the course modes and the labels
 * shown to players. One table serves both directions: a text finds its own row, while a mode finds
 * the first row that has it. Single holes have no row and are handled apart. The last two
 * functions get the mode and the id of a saved game.
 */
#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/records/ResumeGameData.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"

namespace {
struct HoleChoice {
  std::string_view text;
  CourseMode mode;
  const char* label;
};
// The order of rows matters: UsualHoleChoice takes the first row of a mode, so Front gives
// "front_9" and Random gives "random_3".
constexpr HoleChoice holeChoices[] = {
    {"front_9", CourseMode::Front, "courseModeFrontNineType"},
    {"front_1", CourseMode::Front, "courseModeFrontOneType"},
    {"back_9", CourseMode::Back, "courseModeBackNineType"},
    {"full_18", CourseMode::Full, "courseModeFullType"},
    {"random_3", CourseMode::Random, "courseModeRandom3Type"},
    {"random_1", CourseMode::Random, "courseModeRandom1Type"},
    {"random_5", CourseMode::Random, "courseModeRandom5Type"},
    {"random_7", CourseMode::Random, "courseModeRandom7Type"},
};

const HoleChoice* FindHoleChoice(std::string_view text) {
  // Where "front_1" isn't allowed it counts as unknown, so converting it to a mode throws and
  // HolesText returns it unchanged.
  if (text == "front_1" && !MpGameIdentifier::AllowFront1()) return nullptr;
  const auto* found = std::ranges::find(holeChoices, text, &HoleChoice::text);
  return found == std::end(holeChoices) ? nullptr : found;
}

// The first choice of a mode is its default.
std::string UsualHoleChoice(CourseMode mode, const std::string& error) {
  if (mode == CourseMode::Hole) return "hole_1";
  const auto* found = std::ranges::find(holeChoices, mode, &HoleChoice::mode);
  if (found == std::end(holeChoices)) throw std::invalid_argument(error + NameOf(mode));
  return std::string(found->text);
}
}  // namespace

namespace GameLogic {
CourseMode ConvertHoleStringToCourseMode(const std::string& holes) {
  if (const HoleChoice* choice = FindHoleChoice(holes)) return choice->mode;
  if (holes.starts_with("hole_")) return CourseMode::Hole;
  throw std::invalid_argument("Unexpected hole string: " + holes);
}

std::string ConvertCourseModeToHoleString(CourseMode mode) {
  return UsualHoleChoice(mode, "Unexpected CourseMode value: ");
}

std::string GetNumOfHoles(const GameSession& game) {
  // Random rounds differ in length, so the text is built from the holes in the game: five give
  // "random_5".
  if (game.GetCourseMode() == CourseMode::Random) return "random_" + std::to_string(game.holeSessions.size());
  return UsualHoleChoice(game.GetCourseMode(), "Unknown CourseMode: ");
}

std::string HolesText(const std::string& holes) {
  const HoleChoice* choice = FindHoleChoice(holes);
  return choice ? StringTable::GetExpandedString(choice->label) : holes;
}
std::string ConvertHoleString(const std::string& holes) {
  // Texts without a row, such as "hole_7", come back as they are and not in capitals.
  return FindHoleChoice(holes) ? ToUpper(HolesText(holes)) : holes;
}

CourseMode GetCourseModeForResume(const ResumeGameData& reply) {
  if (!reply.courseData.hasFront9) return CourseMode::Back;
  return reply.courseData.hasBack9 ? CourseMode::Full : CourseMode::Front;
}

std::optional<std::string> GetGameIdFromSavedGameName(const std::optional<std::string>& name) {
  if (!name) return std::nullopt;
  // The name must have exactly two parts: "game_42" gives "42", while "game_4_2" gives a warning
  // and no id.
  const auto parts = Split(*name, "_");
  if (parts.size() == 2) return parts[1];
  DebugUtils::LogWarning("Unexpected format for saved game name: " + *name);
  return std::nullopt;
}
}  // namespace GameLogic
