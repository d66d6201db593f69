/*
 * Turns the state of the active round into the short figures that the HUD shows: the score, the
 * hole's number, the distance and the wind. The functions keep no state and read the current game
 * at each call, so a caller has to ask again after a change. One helper decides whether a hole
 * goes by its number on the course or by its place in the round, and both the HUD and the card
 * rely on it.
 */
#include "play/hud/HUDFigures.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Format.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/CameraLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerHoleSession.h"

namespace HUDFigures {

ScoreToPar ScoreOf(GameType type, int strokesOverPar, int totalScore) {
  // The empty value is a signal as well: the panel hides its whole score display when it gets one.
  if (type == GameType::PracticePutting || type == GameType::WinnersCircle) return {};
  if (type == GameType::SkillChallenge) strokesOverPar = totalScore;  // distances have no par
  // A level score has a value but no sign, so "E" or "0" stays visible on its own.
  if (strokesOverPar == 0) return {"", type == GameType::StrokePlay ? "E" : "0"};
  // Three under par gives "-" and "3", two over gives "+" and "2".
  return {strokesOverPar < 0 ? "-" : "+", type == GameType::SkillChallenge
                                              ? PanelLogic::GetSkillChallengeScoreString(std::abs(totalScore))
                                              : ToText(std::abs(strokesOverPar))};
}

// The position of a single hole would always be 1.
static bool HasSingleHole() {
  // Tie-break holes are left out, so a round of one hole still counts as such after a playoff hole
  // is added.
  return std::ranges::count(GameLogic::Game().holeSessions, false, &HoleSession::isTieBreakHole) == 1;
}
static bool HasNumberOfCourse(const HoleSession& hole) {
  return HasSingleHole() || (GameLogic::IsStrokePlay() && !GameLogic::RandomHole() && hole.courseName.empty() &&
                             !GameLogic::Game().isCustomCourseTournament);
}
int HoleNumberOnCard(int place) {
  // Places start at 1 and the list at 0, so place 1 reads index 0.
  const HoleSession& hole = *GameLogic::Game().holeSessions.at(std::size_t(place) - 1);
  return HasNumberOfCourse(hole) ? hole.holeNumber : place;
}

// The position in the round, unless the round follows the course.
int HoleNumber() {
  const GameSession& game = GameLogic::Game();
  if (HasNumberOfCourse(*game.ActiveHoleSession())) return GameLogic::CurrentHoleNumber();
  // At index 3 an ordinary hole reads 4, but a tie-break hole reads 3.
  return GameLogic::IsTiebreakerHole() ? game.currentHoleIndex : game.currentHoleIndex + 1;
}

// A long hole is measured along its way from the tee, which is further than the straight line to the pin.
static bool ShowsLengthOfHole() {
  if (!GameLogic::Round().hasPin || GameLogic::IsSkillChallenge()) return false;
  const GameSession& game = GameLogic::Game();
  // The first shot result ends this, and from then on the distance is the one to the pin. A par 3
  // uses the distance to the pin from the start.
  return game.ActivePlayerHoleSession().shotResults.empty() && game.ActiveHoleSession()->holeDef->holeData.par != 3;
}

float DistanceInFeet() {
  const TeeDef* tee = ShowsLengthOfHole() ? CameraLogic::GetActiveTeeDef() : nullptr;
  // A tee without a recorded distance falls back to the pin as well. A tee at 400 yards gives 1200
  // feet.
  return tee && tee->distance != 0 ? UnitHelper::YardsToFeet(float(tee->distance))
                                   : GameLogic::ActiveShot().distanceToPin;
}

static std::string RangeText(float speed, float least, float most) {
  // With a wind of 10 and a jitter of 12 the lower end is -2, so only the 10 is shown.
  if (least < 0) return ToText(UnitHelper::GetRoundedSpeedFromMPH(speed));
  return Format("{0}-{1}", {UnitHelper::GetRoundedSpeedFromMPH(least), UnitHelper::GetRoundedSpeedFromMPH(most)});
}

std::string WindSpeedText(float speed, float jitter) { return RangeText(speed, speed - jitter, speed + jitter); }

std::string VenueWindSpeedText(float speed, float jitter) {
  // Rounding first can also change the form: a speed of 2 with a jitter of 2.4 has a lower end of
  // -0.4, which rounds to zero and keeps the range, where WindSpeedText would show the speed
  // alone.
  return RangeText(speed, std::nearbyint(speed - jitter), std::nearbyint(speed + jitter));
}

}  // namespace HUDFigures
