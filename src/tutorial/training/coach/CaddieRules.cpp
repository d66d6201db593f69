#include "tutorial/training/coach/CaddieRules.h"

#include "tutorial/training/coach/MarbrookLogic.h"

namespace CaddieRules {
namespace {
// The end of a shot, seen along the line from the start to the pin
struct Spot {
  float ahead = 0;  // feet along the line
  float aside = 0;  // feet to the right; the left is negative
};

Spot SeeFromStart(const Vector2& start, const Vector2& end, const Vector2& pin) {
  const Vector2 toPin = pin - start, toEnd = end - start;
  const float distance = glm::length(toPin);
  if (distance == 0) return {0, glm::length(toEnd)};
  const Vector2 ahead = toPin / distance, right(-ahead.y, ahead.x);  // the server's y runs down the map
  return {glm::dot(toEnd, ahead), glm::dot(toEnd, right)};
}

bool IsLeft(AccuracyRegion region) { return NameOf(region).ends_with("Left"); }
bool IsRight(AccuracyRegion region) { return NameOf(region).ends_with("Right"); }
}  // namespace

Tip ChooseTip(const ShotInputs& shot, const Vector3& finalPos, const Vector3& pinPos,
              const std::function<bool()>& flipCoin) {
  const Vector2 start(shot.startPos), end(finalPos), pin(pinPos), aim(shot.aimPos);
  if (glm::distance(end, pin) < MarbrookLogic::closeEnoughToPutt) return CloseEnough;

  const auto early = [&] { return Tip(TappedEarly + (flipCoin() ? 1 : 0)); };
  const auto late = [&] { return Tip(TappedLate + (flipCoin() ? 1 : 0)); };
  if (shot.accuracyRegion == AccuracyRegion::MissRight) return late();
  if (shot.accuracyRegion == AccuracyRegion::MissLeft) return early();

  const Spot spot = SeeFromStart(start, end, pin);
  const float wanted = glm::distance(start, pin), played = glm::distance(start, end);
  const bool isAside = std::abs(spot.aside) > std::abs(wanted - spot.ahead);
  if (isAside && shot.accuracyRegion == AccuracyRegion::Center) return NotAtThePin;

  constexpr float nearlyFullPower = 95, wellAimed = 5, badTap = 0.4F;
  if (isAside || (played < wanted && shot.power >= nearlyFullPower)) {
    if (shot.accuracyRegion == AccuracyRegion::AccurateLeft) return early();
    if (shot.accuracyRegion == AccuracyRegion::AccurateRight) return late();
    if (glm::distance(aim, pin) > wellAimed) {
      if (spot.aside != 0) return spot.aside < 0 ? AimedLeft : AimedRight;
    } else if (shot.accuracy > badTap) {
      if (IsRight(shot.accuracyRegion)) return late();
      if (IsLeft(shot.accuracyRegion)) return early();
    }
  }
  if (wanted > played && shot.power < 100) return TooShort;
  return wanted < played ? TooLong : ClubTooShort;
}
}  // namespace CaddieRules
