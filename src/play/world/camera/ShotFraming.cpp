/*
 * Fits a window of the screen's size around the aim and the golfer, or the pin if the golfer is
 * too small, then moves it down the picture until they clear the controls.
 */
#include "play/world/camera/ShotFraming.h"

#include "core/util/RectExtension.h"

std::optional<Rect> ShotFraming::FindWindow() const {
  const auto inPicture = [this](const std::optional<Rect>& area) -> std::optional<Rect> {
    const Rect shown = area ? RectExtension::Crop(*area, image) : Rect();
    return shown.IsEmpty() ? std::nullopt : std::optional(shown);
  };
  const Rect seenGolfer = golfer ? RectExtension::Crop(*golfer, image) : Rect();
  const bool framesGolfer = seenGolfer.Height() >= minAvatarHeightNormalized * windowSize.y;
  const std::optional<Rect> aim = inPicture(aimer), subject = framesGolfer ? seenGolfer : inPicture(pin);
  if (!aim && !subject) return {};

  const Rect focus = aim && subject ? aim->Joined(*subject) : aim ? *aim : *subject;
  const Vector2 center = subject ? focus.Center() : Vector2(focus.Center().x, focus.max.y);
  const float margin = bottomMarginNormalized * windowSize.y;
  // The window starts without the strip under the controls, so the focus is centred in the visible
  // part; the strip is added back below.
  Rect window = Rect::Around(center, windowSize - Vector2(0, margin));

  // Without a golfer in the foreground, show more of the ground in front of the target and less sky.
  if (!framesGolfer) window = window.Moved({0, 0.33f * std::max(window.max.y - focus.max.y, 0.0f)});
  if (aim) window = window.Moved({0, std::max(aim->max.y - window.max.y, 0.0f)});
  window.max.y += margin;
  window = RectExtension::Clamp(image, window);

  // The aim, and with priority the golfer, must lie above the controls.
  const auto liftAbove = [&](float controls, const Rect& seen, float most = 1e6f) {
    // Moving the window down raises things on the screen. At a width of 1000, a factor of 0.127
    // leaves 127 pixels below them.
    window = window.Moved({0, std::clamp(seen.max.y + controls * windowSize.x - window.max.y, 0.0f, most)});
  };
  if (aim) liftAbove(controlsOfWidth, *aim);
  if (framesGolfer) liftAbove(controlsOfWidth, seenGolfer);
  if (framesGolfer && aim && IsInCorner((seenGolfer.Center().x - window.min.x) / windowSize.x)) {
    // The limit keeps the top of the aim from leaving the window.
    liftAbove(cornersOfWidth, seenGolfer, std::max(aim->min.y - window.min.y, 0.0f));
  }
  // Lifting may have pushed the window past the picture's lower edge.
  return RectExtension::Clamp(image, window);
}
