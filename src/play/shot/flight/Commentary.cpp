/*
 * Picks the voice-over event for a finished shot by testing conditions in order; the first match
 * wins, and an empty result means silence. Choose sorts by the class of the surface where the ball
 * ended. Hazards, out of bounds and fairway only count for shots from a tee, a ball on the green
 * goes to OnTheGreen, and a holed putt to HoledPutt.
 */
#include "play/shot/flight/Commentary.h"

#include <glm/geometric.hpp>

#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotResult.h"
#include "play/texts/UnitHelper.h"
#include "play/world/SurfaceDef.h"

namespace Commentary {
namespace {
using UnitHelper::YardsToFeet;

// `from` and `left` are the feet to the pin before and after the shot.
std::string_view OnTheGreen(const ShotParameters& swing, float from, float left) {
  const auto startedIn = [&](const char* part) { return swing.startSurfaceId.find(part) != std::string::npos; };
  const bool isLong = from > YardsToFeet(100), isPutt = swing.swingType == SwingType::Putt;
  if ((startedIn("Rough1") || startedIn("Rough2")) && left < 3 && isLong) return "BrilliantShot";
  if (startedIn("Sand") && left < 2) return "FromSandIn2";
  // From 330 feet in sand to 2.5 feet matches here; from 200 feet the same result goes on to the
  // tests below.
  if (startedIn("Sand") && left < 3 && isLong) return "FromSandIn3";
  // Within a foot the search ends even without an event, so a putt this close never gets
  // PuttMiss2.
  if (left < 1)
    return swing.swingType == SwingType::Pitch ? "PitchTo1" : swing.swingType == SwingType::Chip ? "ChipTo1" : "";

  const bool startedOnGreen = SurfaceClassOf(swing.startSurfaceId) == "Green";
  if (isPutt && startedOnGreen && left > 5) return "LeavePuttShort";
  const float longestApproach =
      YardsToFeet(float(GamePlayVars::Instance().aimGridVars.approachGridGroundShotThreshold));
  if (!startedOnGreen && from <= longestApproach) {
    return left < 5 && from > YardsToFeet(150) ? "ApproachOnGreenIn5" : "ApproachOnGreen";
  }
  return isPutt && from < 2 ? "PuttMiss2" : "";
}

std::string_view HoledPutt(float feet) {
  constexpr std::pair<float, std::string_view> longerThan[] = {
      {50, "PuttInOver50"}, {25, "PuttIn50"}, {10, "PuttIn25"}, {5, "PuttIn10"}};
  // The limits must stay in falling order: 30 feet fails 50, passes 25 and gives PuttIn50. Exactly
  // 5 feet gives nothing.
  for (const auto& [least, event] : longerThan) {
    if (feet > least) return event;
  }
  return {};
}
}  // namespace

bool IsTee(std::string_view surfaceId) { return surfaceId == "Tee" || surfaceId == "Tee Box"; }

std::string_view Choose(const ShotResult& shot, const Vector3& golfer, const Vector3& pin) {
  const ShotParameters& swing = *shot.shotParameters;
  if (!SurfaceDefRepository::Find(swing.startSurfaceId) || !SurfaceDefRepository::Find(shot.finalSurfaceId)) return {};
  const auto ifDriven = [&](std::string_view event) { return IsTee(swing.startSurfaceId) ? event : ""; };

  const std::string landing = SurfaceClassOf(shot.finalSurfaceId);
  if (landing == "OB") return ifDriven("OutOfBoundDrive");
  if (landing == "Water") return ifDriven("DriveInWater");
  if (landing == "Bunker") return ifDriven("DriveInBunker");
  if (landing == "Fairway") {
    return ifDriven(glm::distance(golfer, shot.finalPos) > YardsToFeet(320) ? "PerfectDrive" : "FairwayDrive");
  }
  if (landing == "Green") return OnTheGreen(swing, glm::distance(golfer, pin), glm::distance(shot.finalPos, pin));
  // A ball of class Green has already returned, so a holed putt is recognised only when its final
  // surface has another class.
  return shot.isInCup && swing.swingType == SwingType::Putt ? HoledPutt(glm::distance(golfer, pin)) : "";
}
}  // namespace Commentary
