/*
 * Points an arrow at the tracked ball. RenderUpdate projects the ball to viewport coordinates
 * centred on the screen, decides whether the arrow is shown, and passes the point to an
 * ArrowLayout built afresh from the panel's values. The layout works in pixels from the middle of
 * the screen, and the result is converted to UI units when it is applied. RenderObjectController
 * runs this after the camera's own update in the frame.
 */
#include "play/world/objects/ArrowGUI.h"

#include "core/util/MathHelper.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "play/world/camera/GameCamera.h"
#include "state/options/OptionsLogic.h"

PANEL(CreateArrowGUI, ArrowGUI, "Prefabs/ArrowGUI", FixedSize)

bool ArrowLayout::IsInPicture(const Vector3& ball) {
  return std::abs(ball.x) <= 0.5f && std::abs(ball.y) <= 0.5f && ball.z > 0;
}

// The tighter axis decides: at 1832 x 519 the ratios are 2 and 1, so a unit is 1 pixel.
float ArrowLayout::PixelsPerUnit(const Vector2& screen) { return std::min(screen.x / 916, screen.y / 519); }

ArrowLayout::Place ArrowLayout::Find(const Vector3& ball, const Vector2& screen) const {
  const Vector2 ballPixel = Vector2(ball) * screen;
  // A ball in the very middle has no direction, and normalizing a zero vector would give NaN, so
  // it counts as lying to the right.
  const Vector2 direction = glm::length(Vector2(ball)) > 1e-5f ? glm::normalize(ballPixel) : Vector2(1, 0);
  Place place{ballPixel, glm::degrees(std::atan2(direction.y, direction.x)) + 90};
  if (!IsInPicture(ball)) {
    // Dividing by the larger share stops at the nearer edge. On 1000 x 500, direction (0.8, 0.6)
    // has shares 0.0016 and 0.0024, which gives (333, 250), on the upper edge.
    const Vector2 shares = glm::abs(direction) / (screen / 2.0f);
    place.position = direction / std::max(shares.x, shares.y);  // where the line to the ball leaves the screen
  } else if (useStaticRotationOnScreen) {
    const bool isTurned = staticRotationChangesDirection && ballPixel.y >= 0;
    place.angle = isTurned ? MathHelper::AddAngles(staticRotationValue, 180) : staticRotationValue;
  }
  place.position = ClampFinalPosition(place.position, ballPixel, direction, screen);
  return place;
}

// Keeps the arrow off the ball, and then inside the margins.
Vector2 ArrowLayout::ClampFinalPosition(Vector2 position, const Vector2& ball, const Vector2& direction,
                                        const Vector2& screen) const {
  const float unit = PixelsPerUnit(screen), radius = onScreenRadius * unit, distance = glm::distance(ball, position);
  const bool isLeft = position.x < 0, isBelow = position.y < 0;
  if (distance < std::abs(radius)) {
    const Vector2 vertical(0, !isBelow && staticRotationChangesDirection ? 1 : -1);
    // For a ball in the picture the distance is 0, so the arrow moves by twice the radius. Without
    // a static rotation it backs away towards the middle.
    position -= (useStaticRotationOnScreen ? vertical : direction) * (2 * radius - distance);
  }
  // The sides were chosen before the shift above, and the arrow is held only to the margins of
  // those sides.
  const Vector2 least = marginBottomLeft * unit - screen / 2.0f, most = screen / 2.0f - marginTopRight * unit;
  return {isLeft ? std::max(position.x, least.x) : std::min(position.x, most.x),
          isBelow ? std::max(position.y, least.y) : std::min(position.y, most.y)};
}

void ArrowGUI::Created() {
  drawWhenOnScreen = OptionsLogic::GetArrowDrawScreenOn();
  OptionsLogic::OnArrowDrawScreenChange->Add(this, [this](bool isOn) { drawWhenOnScreen = isOn; });
}

ArrowLayout ArrowGUI::Layout() const {
  return {.marginBottomLeft = shouldUseAlternateMargin ? *marginBottomLeftAlt : *marginBottomLeft,
          .marginTopRight = marginTopRight,
          .onScreenRadius = onScreenRadius,
          .useStaticRotationOnScreen = useStaticRotationOnScreen,
          .staticRotationChangesDirection = staticRotationChangesDirection,
          .staticRotationValue = staticRotationValue};
}

// Points behind the camera are projected to the opposite side.
Vector3 ArrowGUI::ViewportPosition() const {
  // Without a tracked object the arrow points at the world's origin.
  const Vector3 place = trackedObject ? trackedObject->transform.Position() : Vector3(0);
  const Vector3 seen = GameCamera::Instance()->worldCamera->WorldToViewport(place);
  return {(Vector2(seen) - 0.5f) * (seen.z < 0 ? -1.0f : 1.0f), seen.z};
}

void ArrowGUI::RenderUpdate() {
  const Vector3 ball = ViewportPosition();
  const bool isShown = !shouldHide && (drawWhenOnScreen || !ArrowLayout::IsInPicture(ball));
  // The panel's own object stays active, because RenderObjectController skips this update while it
  // is inactive.
  indicator->SetActive(isShown);
  if (!isShown) return;
  const auto [position, angle] = Layout().Find(ball, MathHelper::GetContentScaledScreenSize());
  Transform& arrow = indicator->transform;
  arrow.SetLocalPosition({position * (scaleFactor * UiRoot::Above(gameObject)->UnitsPerPixel()), 0});
  arrow.SetLocalEulerAngles({0, 0, angle});
  arrow.SetLocalScale(Vector3(*arrowScale));
  ballIcon->transform.SetLocalEulerAngles({0, 0, -angle});
}
