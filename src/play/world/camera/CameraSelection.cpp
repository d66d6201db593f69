#include "play/world/camera/CameraSelection.h"

#include <algorithm>
#include <array>

#include "core/util/MathHelper.h"
#include "core/util/RectExtension.h"
#include "play/shot/ShotParameters.h"
#include "play/world/camera/ShotFraming.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"

namespace {
// Limits for the avatar's size, in pixels per foot for a picture that is 678 pixels high.
constexpr float kHardMaxAvatarScale = 73.52941f, kSoftMaxAvatarScale = 58.823524f;
// For shots within this many feet of the pin, the pin and the avatar should be in the middle third of the picture.
constexpr float kCenteredPinDistance = 150, kCenteredPinFraction = 0.1666f, kCenteredAvatarFraction = 0.166f;
constexpr float kMinElevationAngle = 2;  // degrees; from lower down, the green is only a line
constexpr Rect unitRect{{0, 0}, {1, 1}};

// Returns the avatar's outline as fractions of the picture's size. `ball` is the ball's position in the picture.
Rect GetAvatarImageRect(const CoverageDef& view, const Vector3& ball) {
  const Rect feet = Rect::FromSize({-4.352f, -5.95f}, {4.352f, 6.647f});
  return RectExtension::Scale(feet, view.cameraPos.distance / ball.z / view.ImageSize()).Moved(Vector2(ball));
}

struct AvatarGroundForwardKey {
  int priorityA = 0;
  float avatarDistance = 0, priorityB = 0;

  bool operator<(const AvatarGroundForwardKey& other) const {
    if (priorityA != other.priorityA) return priorityA < other.priorityA;
    return ViewMath::IsClearlyLess(avatarDistance, other.avatarDistance, 5).value_or(priorityB < other.priorityB);
  }
};

struct AvatarGreenReverseKey {
  float cameraDistance = 0, cameraAngle = 0;

  bool operator<(const AvatarGreenReverseKey& other) const {
    return ViewMath::IsClearlyLess(cameraDistance, other.cameraDistance, 5).value_or(cameraAngle > other.cameraAngle);
  }
};

struct AerialZoomKey {
  int priority = 0;
  float aimDistance = 0, cameraAngle = 0;

  bool operator<(const AerialZoomKey& other) const {
    if (priority != other.priority) return priority < other.priority;
    if (const auto less = ViewMath::IsClearlyLess(aimDistance, other.aimDistance, 150)) return *less;
    if (const auto less = ViewMath::IsClearlyLess(cameraAngle, other.cameraAngle, 10)) return *less;
    return ViewMath::IsClearlyLess(aimDistance, other.aimDistance, 25).value_or(cameraAngle < other.cameraAngle);
  }
};

std::optional<AvatarGroundForwardKey> RateGroundForward(const CoverageDef& view, const Vector3& avatarPosition,
                                                        const Vector3& pinPosition) {
  const Vector3 ball = view.GetNormalizedImagePosition(avatarPosition);
  if (ball.z <= 0) return {};
  const float avatarScale = view.cameraPos.distance / ball.z / view.ImageHeightScaleFactor();
  const Rect avatar = GetAvatarImageRect(view, ball);
  if (avatarScale > kHardMaxAvatarScale || !RectExtension::Intersects(avatar, unitRect)) return {};

  const Vector3 pin = view.GetNormalizedImagePosition(pinPosition), camera = view.cameraPos.EnginePosition();
  const float toPin = MathHelper::GetDistanceXZ(avatarPosition, pinPosition);
  const bool isNearPin = toPin < kCenteredPinDistance;
  const float offLine = toPin < 50 ? ViewMath::AngleXZ(pinPosition - avatarPosition, pinPosition - camera) : 0;
  const float elevation = glm::degrees(std::atan2(camera.y - pinPosition.y, ViewMath::DistanceXZ(view, pinPosition)));
  const float column = std::floor(ball.x / 0.2f) - 2;  // of five, 0 in the middle

  AvatarGroundForwardKey key{.avatarDistance = ball.z};
  if (pin.z < ball.z) key.priorityA += 10000;
  if (avatarScale >= kSoftMaxAvatarScale) key.priorityA += 1000;
  if (!RectExtension::ContainsRect(unitRect, avatar)) key.priorityA += 100;
  if (isNearPin && std::abs(pin.x - 0.5f) > kCenteredPinFraction) key.priorityA += 10;
  if (offLine > 15) key.priorityA += 1;

  if (elevation < kMinElevationAngle) key.priorityB += 10000;
  if (isNearPin && std::abs(ball.x - 0.5f) > kCenteredAvatarFraction) key.priorityB += 1000;
  key.priorityB += 100 * std::abs(column) + (column >= 1 ? 10 : 0);
  if (avatar.Contains(Vector2(pin))) key.priorityB += 1;
  return key;
}

// Returns whether the picture can be moved so that no controls cover the point.
bool IsClearOfControls(const CoverageDef& view, const Vector3& point) {
  constexpr float edge = 0.055f;  // cut off on tablets
  const float left = CurrentSwing().hasOwnFigures ? 0.25f : edge;
  const Vector3 place = view.GetNormalizedImagePosition(point);
  const float controls = ShotFraming::IsInCorner(place.x) ? ShotFraming::cornersOfWidth : ShotFraming::controlsOfWidth;
  const float lowest = 1 - controls * float(view.imageWidth) / float(view.imageHeight);
  return place.z > 0 && Rect{{left, 0}, {1 - edge, lowest}}.Contains(Vector2(place));
}

bool IsOutOfSight(const Vector3& normalized) { return normalized.z < 0 || !ViewMath::IsInsidePicture(normalized); }

float BearingFromPin(const CoverageDef& view, const Vector3& pin) {  // radians, -pi to pi
  const Vector3 offset = view.cameraPos.EnginePosition() - pin;
  return std::atan2(offset.z, offset.x);
}

// Directions of the views around the green, in radians from the forward view: every 45 degrees except 0 and 180.
constexpr std::array greenCameraAngles{0.7854f, 1.5708f, 2.3562f, 3.927f, 4.7124f, 5.4978f};

float AngleBetween(float bearing, float other) { return std::abs(std::remainder(bearing - other, 6.2832f)); }
}  // namespace

CameraSelection CameraSelection::Create() {
  CameraSelection selection{HoleViews::OfActiveHole()};
  if (selection.hole.coverageDefs.empty()) return selection;
  const ShotParameters& shot = GameLogic::ActiveShot();
  selection.avatarPosition = MathHelper::JexToEnginePosition(shot.startPos);
  selection.aimPosition = MathHelper::JexToEnginePosition(shot.defaultAimPos);
  return selection;
}

// Near the green, a view from the pin is better than one in which the avatar is tiny, unless the ground hides the ball.
const CoverageDef* CameraSelection::FindAvatarView() const {
  const CoverageDef* forward = FindAvatarGroundForward();
  if (!forward) return nullptr;
  const bool wantsReverse = MathHelper::GetDistanceXZ(hole.pinPosition, avatarPosition) < 360 &&
                            ViewMath::DistanceXZ(*forward, avatarPosition) > 75;
  const CoverageDef* reverse = wantsReverse ? FindAvatarGreenReverse() : nullptr;
  return reverse && !hole.IsOccludedByTerrain(*reverse, avatarPosition) ? reverse : forward;
}

const CoverageDef* CameraSelection::FindAvatarGroundForward() const {
  constexpr float coveredBall = 50;  // feet that a camera may stand farther away to show the ball
  return hole.FindBest([this](const CoverageDef& view) -> std::optional<AvatarGroundForwardKey> {
    if (!hole.IsUsable(view) || view.IsAerial()) return {};
    auto key = RateGroundForward(view, avatarPosition, hole.pinPosition);
    if (key && hole.IsOccludedByTerrain(view, avatarPosition)) key->priorityA += 5000;
    if (key && !IsClearOfControls(view, avatarPosition)) key->avatarDistance += coveredBall;
    return key;
  });
}

const CoverageDef* CameraSelection::FindAvatarGreenReverse() const {
  const Vector3& pin = hole.pinPosition;
  return hole.FindBest([&](const CoverageDef& view) -> std::optional<AvatarGreenReverseKey> {
    if (!hole.IsUsable(view) || view.IsAerial() || ViewMath::IsPinWheel(view, pin)) return {};
    const Vector3 ball = view.GetNormalizedImagePosition(avatarPosition);
    if (ball.z <= 0 || !RectExtension::ContainsRect(unitRect, GetAvatarImageRect(view, ball))) return {};
    if (!view.IsWorldPositionInImage(pin)) return {};
    return AvatarGreenReverseKey{ViewMath::DistanceXZ(view, pin),
                                 ViewMath::AngleXZ(avatarPosition - pin, view.cameraPos.EnginePosition() - pin)};
  });
}

const CoverageDef* CameraSelection::FindReversePuttCamera() const {
  const float heading = MathHelper::GetHeading(hole.pinPosition, avatarPosition);
  return hole.FindBest([&](const CoverageDef& view) -> std::optional<ViewMath::Rating> {
    if (!hole.IsUsable(view)) return {};
    // The pin belongs in the upper four fifths, where no controls cover it.
    const Vector3 pin = view.GetNormalizedImagePosition(hole.pinPosition);
    const bool missesPin = pin.z < 0 || std::abs(pin.x - 0.5f) >= 0.5f || std::abs(pin.y - 0.4f) >= 0.4f;
    const bool missesBall = !ViewMath::IsInsidePicture(view.GetNormalizedImagePosition(avatarPosition));
    const float distance = glm::distance(view.cameraPos.EnginePosition(), hole.pinPosition);
    return ViewMath::Rating{missesPin + missesBall, std::hypot(ViewMath::TurnFrom(heading, view), distance)};
  });
}

const CoverageDef* CameraSelection::FindAerialZoomCamera() const {
  const bool aimsAtGreen = MathHelper::GetDistanceXZ(aimPosition, hole.pinPosition) <= kCenteredPinDistance;
  const Vector3 direction = aimsAtGreen ? ViewMath::DirectionXZ(avatarPosition, aimPosition)
                                        : hole.GetNearestMidlineSegment(aimPosition).direction;
  // The ground in front of the aim should be visible, too, because the ball lands there.
  Vector3 focusPosition = avatarPosition + 0.8f * MathHelper::GetDistanceXZ(avatarPosition, aimPosition) * direction;
  focusPosition.y = std::lerp(avatarPosition.y, aimPosition.y, 0.8f);

  return hole.FindBest([&](const CoverageDef& view) -> std::optional<AerialZoomKey> {
    if (!view.isEnabled || !view.IsAerial() || view.HasTag("noZoom")) return {};
    const Vector3 aim = view.GetNormalizedImagePosition(aimPosition);
    const Vector3 focus = view.GetNormalizedImagePosition(focusPosition);
    AerialZoomKey key{.aimDistance = aim.z,
                      .cameraAngle = ViewMath::AngleXZ(direction, aimPosition - view.cameraPos.EnginePosition())};
    if (view.GetImagePosition(hole.pinPosition).z < focus.z) key.priority += 10000;  // the camera looks back
    if (IsOutOfSight(aim)) key.priority += 1000;
    if (IsOutOfSight(focus)) key.priority += 100;
    return key;
  });
}

std::vector<CoverageDef> CameraSelection::GetGreenRotationCameras(const CoverageDef& defaultForwardCamera) const {
  const Vector3& pin = hole.pinPosition;
  const Vector3 middle = (pin + avatarPosition) / 2.0f;
  const float reach = ViewMath::DistanceXZ(defaultForwardCamera, middle) + 2;
  const auto showsPutt = [&](const CoverageDef& view) {
    return hole.IsUsable(view) && !view.IsAerial() && ViewMath::DistanceXZ(view, middle) <= reach &&
           IsClearOfControls(view, pin) && IsClearOfControls(view, avatarPosition) &&
           view.cameraPos.distance / view.GetImagePosition(avatarPosition).z <= kHardMaxAvatarScale;
  };

  // For each direction, choose the camera that is near it and near the middle of the putt. Cameras next to the forward
  // view are skipped: the picture would hardly turn.
  constexpr float leastTurn = 0.35f;
  struct Best {
    const CoverageDef* view = nullptr;
    float score = 0;
  };
  std::array<Best, greenCameraAngles.size()> bestPerSlice;
  const float forwardBearing = BearingFromPin(defaultForwardCamera, pin);
  for (const CoverageDef& view : hole.coverageDefs) {
    if (!showsPutt(view)) continue;
    const float bearing = BearingFromPin(view, pin);
    if (AngleBetween(bearing, forwardBearing) < leastTurn) continue;
    const auto aside = [&](float angle) { return AngleBetween(bearing, forwardBearing + angle); };
    const auto slice = std::ranges::min_element(greenCameraAngles, {}, aside);
    const float score = ViewMath::DistanceXZ(view, middle) + 20 * aside(*slice);
    Best& best = bestPerSlice[std::size_t(slice - greenCameraAngles.begin())];
    if (!best.view || score < best.score) best = {&view, score};
  }

  std::vector<CoverageDef> ring;
  const auto add = [&ring](const CoverageDef* view) {
    if (view && std::ranges::find(ring, *view) == ring.end()) ring.push_back(*view);
  };
  for (const Best& best : bestPerSlice) add(best.view);
  add(&defaultForwardCamera);
  add(FindReversePuttCamera());
  std::ranges::sort(ring, {}, [&](const CoverageDef& view) { return BearingFromPin(view, pin); });
  return ring;
}
