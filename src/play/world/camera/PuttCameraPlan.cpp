/*
 * Plans the cuts of a putt from the ball's known roll and the view on the screen. If that view is
 * on the ground and nearer to the pin than to the start, it is kept as long as it shows the
 * resting ball, and otherwise replaced by one cut. From other views a long putt gets a cut halfway
 * and another once the ball is past the pin. Moments are found by rolled distance and then turned
 * into times. Candidate views are rated by penalties for what they fail to show, and the golfer's
 * view stands in where none is found.
 */
#include "play/world/camera/PuttCameraPlan.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/text/Extensions.h"
#include "core/util/MathHelper.h"
#include "play/shot/ShotResult.h"
#include "play/world/camera/HoleViews.h"
#include "play/world/camera/ShotFlight.h"

namespace {
// Away from the sides, and from the controls at the bottom.
bool IsInCentralBand(const CoverageDef& view, const Vector3& point) {
  const Vector3 at = view.GetNormalizedImagePosition(point);
  // There is no limit at the top: a point above the picture's upper edge still counts, as long as
  // it lies in front of the camera.
  return at.z > 0 && at.x >= 0.2f && at.x <= 0.8f && at.y <= 0.8f;
}

// Defaults in feet and seconds, if the configuration has none.
constexpr MobileConfig::CameraSelectionVars usualVars{.reversePuttMaxAerialDistance = 60,
                                                      .reversePuttMinAerialHeightDifference = 3,
                                                      .forwardPuttStartToPinThreshold = 25,
                                                      .forwardPuttHalfwayCoverageHoldTime = 0.6f,
                                                      .forwardPuttShortDistancePassPinToCut = 4,
                                                      .forwardPuttMaxAerialDistance = 60,
                                                      .forwardPuttMinAerialHeightDifference = 3};

// Holds what the planning methods share for one putt. It keeps references to its arguments, so it
// must not outlive the call that creates it.
class PuttPlanner {
 public:
  PuttPlanner(const HoleViews& hole, const ShotFlight& flight, const PuttCameraPlan::Shown& shown)
      : hole(hole), flight(flight), shown(shown) {}

  // Whether the view on the screen looks back from the hole.
  bool IsGroundReverse() const {
    const CoverageDef& view = shown.activeCoverageDef;
    // Decided by where the camera stands, not by its heading. Aerial views go to the forward plan
    // wherever they are.
    return !view.IsAerial() && ViewMath::DistanceXZ(view, pin) < ViewMath::DistanceXZ(view, start);
  }

  CameraChanges GetPuttingReverseCameraChanges() const {
    const CoverageDef& view = shown.activeCoverageDef;
    if (view.IsWorldPositionInImage(rest)) return {};

    // One foot beyond the closest point, the ball has clearly missed. The golfer's view replaces
    // the aerial one if the ball ends in the cup, no aerial view is found, or the one found is
    // both too far and too high.
    if (const auto pastPin = TimeAtDistance(DistanceToPassPin() + 1)) {
      const CoverageDef* aerial = flight.shotResult.isInCup ? nullptr : FindBestAerialReverse();
      const bool isUseful = aerial && !IsFarAndHigh(*aerial, vars.reversePuttMaxAerialDistance,
                                                    vars.reversePuttMinAerialHeightDifference);
      return {CutTo(*pastPin, isUseful ? aerial : nullptr)};
    }
    const float leaves =
        trajectory.FindPredicateTime([&view](const Vector3& ball) { return view.IsWorldPositionInImage(ball); },
                                     /*minNotMax=*/true, 0, trajectory.Duration(), 0.05f);
    if (leaves < 0) return {};
    // No separate fallback is needed, as this is the golfer's view already.
    return {{leaves, shown.avatarCoverageDef}};
  }

  CameraChanges GetPuttingForwardCameraChanges() const {
    // A putt shorter than the threshold, 25 feet by default, keeps its view throughout.
    if (glm::distance(start, pin) < vars.forwardPuttStartToPinThreshold) return {};
    // This is measured along the roll and not as the straight line to the pin, so a straight putt
    // that stops short is cut at half of its own roll.
    const float toPin = DistanceToPassPin();
    const auto halfway = TimeAtDistance(toPin / 2);
    auto pastPin = TimeAtDistance(toPin + vars.forwardPuttShortDistancePassPinToCut);
    if (halfway && pastPin) {
      const float heldUntil = *halfway + vars.forwardPuttHalfwayCoverageHoldTime;
      // Gives the halfway view its time on the screen. With halfway at 2 seconds, the pin passed
      // at 2.3 and a hold of 0.6, the second cut moves to 2.6. If the putt lasts just 2.7 seconds,
      // it comes at 2.45 instead, so that the new view is seen before the end.
      if (FloatExtension::LessThan(*pastPin, heldUntil)) pastPin = std::min(heldUntil, trajectory.Duration() - 0.25f);
    }

    CameraChanges changes;
    if (halfway) changes.push_back(CutTo(*halfway, FindBestPinReverse()));
    if (pastPin && !flight.shotResult.isInCup) {
      const CoverageDef* view = FindBestAerialReverse();
      // FindBestPinForward is asked only if an aerial view exists but is too far and too high.
      // Without an aerial view, CutTo falls back to the golfer's.
      if (view && IsFarAndHigh(*view, vars.forwardPuttMaxAerialDistance, vars.forwardPuttMinAerialHeightDifference)) {
        view = FindBestPinForward();
      }
      changes.push_back(CutTo(*pastPin, view));
    }
    return changes;
  }

 private:
  using Rating = std::optional<ViewMath::Rating>;

  // The golfer's view is the fallback if `view` is null now or can't be shown later.
  CameraChange CutTo(float time, const CoverageDef* view) const {
    return {time, view ? *view : shown.avatarCoverageDef, shown.avatarCoverageDef};
  }

  // How far the ball has rolled when it is closest to the pin.
  float DistanceToPassPin() const {
    // The trajectory uses the server's axes, so the pin has to be converted first. Height plays no
    // part in the closest point.
    const Vector3 onServer = MathHelper::EngineToJexPosition(pin);
    return trajectory.FindDistanceAtTime(trajectory.FindClosestTimeXY(onServer.x, onServer.y));
  }

  std::optional<float> TimeAtDistance(float distance) const {
    // A negative time means that the ball never rolls that far.
    const float time = trajectory.FindTimeAtDistance(distance);
    return time < 0 ? std::nullopt : std::optional(time);
  }

  // Both limits must be exceeded. With 60 and 3, a camera 100 feet away but 2 feet above the pin
  // still passes.
  bool IsFarAndHigh(const CoverageDef& view, float maxDistance, float maxHeight) const {
    return ViewMath::DistanceXZ(view, pin) > maxDistance &&
           std::abs(view.cameraPos.EnginePosition().y - pin.y) > maxHeight;
  }

  // Gives 0, 10 or 20: ten for each end of the putt outside the central band.
  int PenaltyForMissedEnds(const CoverageDef& view) const {
    return (IsInCentralBand(view, start) ? 0 : 10) + (IsInCentralBand(view, rest) ? 0 : 10);
  }

  const CoverageDef* FindBestAerialReverse() const {
    return hole.FindBest([this](const CoverageDef& view) -> Rating {
      if (!hole.IsUsable(view) || !view.IsAerial()) return {};
      const float turn = ViewMath::TurnFrom(MathHelper::GetHeading(pin, start), view);
      // A view that misses the start and is turned by 30 degrees gets 15. The second number mixes
      // depth and degrees: 30 and 40 make 50.
      return ViewMath::Rating{PenaltyForMissedEnds(view) + (turn > 18 ? 5 : 0),
                              std::hypot(view.GetImagePosition(rest).z, turn)};
    });
  }

  const CoverageDef* FindBestPinReverse() const {
    return hole.FindBest([this](const CoverageDef& view) -> Rating {
      if (!hole.IsUsable(view)) return {};
      // The line runs back from where the ball stops, whereas FindBestAerialReverse takes it from
      // the pin.
      const float turn = ViewMath::TurnFrom(MathHelper::GetHeading(rest, start), view);
      const Vector3 seenPin = view.GetNormalizedImagePosition(pin);
      int penalty = PenaltyForMissedEnds(view);
      // The smaller penalties add up to 9 at most, less than the 10 for one missed end.
      if (seenPin.z < 0) penalty += 5;
      if (turn > 18) penalty += 3;
      if (seenPin.x < 0.2f || seenPin.x > 0.8f) penalty += 1;
      return ViewMath::Rating{penalty, std::hypot(turn, ViewMath::DistanceXZ(view, pin))};
    });
  }

  const CoverageDef* FindBestPinForward() const {
    return hole.FindBest([this](const CoverageDef& view) -> Rating {
      if (!hole.IsUsable(view) || !ViewMath::IsPinWheel(view, pin) || !view.IsWorldPositionInImage(rest)) return {};
      const float turn = ViewMath::TurnFrom(MathHelper::GetHeading(start, pin), view);
      // Keeps views that look roughly along the putt, in either direction; an empty rating rules a
      // view out.
      if (turn >= 30 && turn <= 150) return {};
      return ViewMath::Rating{(IsInCentralBand(view, start) ? 5 : 0) + (IsInCentralBand(view, pin) ? 0 : 10),
                              std::hypot(turn, ViewMath::DistanceXZ(view, pin))};
    });
  }

  // Members are initialised in the order of declaration, so `hole` and `flight` must stay above
  // the members computed from them.
  const HoleViews& hole;
  const ShotFlight& flight;
  const PuttCameraPlan::Shown& shown;
  // The configuration replaces the defaults as a whole, not value by value.
  const MobileConfig::CameraSelectionVars vars = MobileConfigRepository::Vars().cameraSelectionVars.value_or(usualVars);
  const Trajectory& trajectory = flight.Path();
  const Vector3 start = flight.StartPosition(), pin = hole.pinPosition, rest = flight.FinalPosition();
};
}  // namespace

CameraChanges PuttCameraPlan::GetPuttingCameraChanges(const HoleViews& hole, const ShotFlight& flight,
                                                      const Shown& shown) {
  const PuttPlanner planner(hole, flight, shown);
  return planner.IsGroundReverse() ? planner.GetPuttingReverseCameraChanges()
                                   : planner.GetPuttingForwardCameraChanges();
}
