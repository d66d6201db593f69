/*
 * Collects geometry, range and layout calculations. Angles are in degrees and pass through one
 * wrapping function. The layout part derives sizes from the current screen and the UI root, so its
 * results hold until either changes. Clipping ranges are vectors with the centre in x and y and
 * the size in z and w.
 */
#include "core/util/MathHelper.h"

#include "engine/ui/Screen.h"
#include "engine/ui/Widget.h"
#include "ui/PanelFactory.h"
#include "ui/UIRootAdjustment.h"

namespace MathHelper {
// Swaps the two upper axes and flips one: (1, 2, 3) becomes (1, 3, -2). The function below is the
// exact inverse, so change both together.
Vector3 JexToEnginePosition(const Vector3& position) { return {position.x, position.z, -position.y}; }
Vector3 EngineToJexPosition(const Vector3& position) { return {position.x, -position.z, position.y}; }

// Rounding down also handles negative angles: -90 gives 270. A tiny negative angle can round to
// 360 itself.
static float Wrap(float angle) { return std::clamp(angle - std::floor(angle / 360) * 360, 0.0F, 360.0F); }
float GetHeading(const Vector3& from, const Vector3& to) {
  // With x as the first argument, 0 degrees points along +z and 90 along +x.
  return Wrap(glm::degrees(std::atan2(to.x - from.x, to.z - from.z)));
}
float AddAngles(float a, float b) { return Wrap(a + b); }
// The shorter turn, with its sign: from 350 to 10 the wrapped value is 200, which gives 20. A half
// turn comes out as -180.
float GetRelativeAngle(float from, float to) { return Wrap(to - from - 180) - 180; }
float GetDistanceXY(const Vector3& a, const Vector3& b) { return std::hypot(a.x - b.x, a.y - b.y); }
float GetDistanceXZ(const Vector3& a, const Vector3& b) { return std::hypot(a.x - b.x, a.z - b.z); }

// Halves go up, also below zero: 2.5 gives 3 and -2.5 gives -2.
std::int32_t RoundToTheRightInt(float number) { return std::int32_t(std::floor(number + 0.5F)); }
int WrapValue(int currentValue, int maxValue, int step) {
  // Values run from 1 to the maximum. A step past an end lands on the other end, without the
  // remainder: 4 + 3 with a maximum of 5 gives 1.
  const int next = currentValue + step;
  return next < 1 ? maxValue : next > maxValue ? 1 : next;
}

// The old range must not be empty. Values outside it are not clamped: 25 in 10 to 20 gives 1.5.
float ConvertValueTo01(float value, float oldMin, float oldMax) { return (value - oldMin) / (oldMax - oldMin); }
float ConvertValueToRange(float value, float oldMin, float oldMax, float newMin, float newMax) {
  return (value - oldMin) * (newMax - newMin) / (oldMax - oldMin) + newMin;
}
bool InRange(float value, float min, float max, bool excludeMin, bool includeMax) {
  return (excludeMin ? value > min : value >= min) && (includeMax ? value <= max : value < max);
}
bool InRange01(float value, bool excludeMin, bool includeMax) { return InRange(value, 0, 1, excludeMin, includeMax); }

float ApplyCurve(float value, std::span<const float> curve) {
  const float sample = value * 100;
  // From 1 upwards the curve isn't consulted. This also keeps the index before + 1 within the 101
  // samples.
  if (sample >= 100) return 1;
  if (curve.size() != 101 || !(sample > 0)) return curve.empty() ? 0 : curve.front();  // also for NaN
  const auto before = std::size_t(sample);
  // There is one sample per percent, with a straight line between them: 0.255 lies halfway between
  // samples 25 and 26.
  return curve[before] + (sample - float(before)) * (curve[before + 1] - curve[before]);
}

float ScreenHeightRatio() { return float(Screen::Height()) / kBaseScreenHeight; }
float ScreenScaleHeight() {
  return float(Screen::Height()) / float(PanelFactory::Instance()->GetFixedSizeRoot()->Height());
}
int ClippingPanelMaxHeight() { return Screen::Height() + clippingPanelLowerEdge; }
bool DoWeNeedBiggerPanels() {
  // True for screens wider than 4:3: 1080 by 1920 gives 56, while 768 by 1024 gives exactly 75.
  return std::nearbyint(float(Screen::Height()) / float(Screen::Width()) * 100) < 75;  // rounds halves to even
}
bool NeedsHiResIPad() { return Screen::Width() > 1136; }
Vector2 GetContentScaledScreenSize() { return {Screen::Width(), Screen::Height()}; }
Vector4 InlineWebViewSize(float borderOffsetFactor, float screenSizeFactor) {
  const Vector2 size = GetContentScaledScreenSize();
  return {size * borderOffsetFactor, size * screenSizeFactor};
}

Vector4 AdjustClippingPanelToHeight(const Vector4& clipRange, int height) {
  // Moves the centre by half the change in height, so the upper edge stays: from centre 0 and
  // height 400 to 600, the centre becomes -100 and the edge remains at 200.
  return {clipRange.x, clipRange.y + (clipRange.w - float(height)) * 0.5F, clipRange.z, float(height)};
}
static Vector4 ReachDown(const Vector4& clipRange, float screenHeight, int additionalOffset) {
  // A larger additional offset makes the panel shorter.
  const int height = RoundToTheRightInt(screenHeight + float(clippingPanelLowerEdge - additionalOffset));
  return AdjustClippingPanelToHeight(clipRange, height);
}
Vector4 ConvertClippingPanel(const Vector4& clipRange, int additionalOffset) {
  return ReachDown(clipRange, UIRootAdjustment::OldWidthBasedScreenHeight(), additionalOffset);
}
Vector4 ConvertClippingPanelVariableWidth(const Vector4& clipRange, int additionalOffset) {
  return ReachDown(clipRange, UIRootAdjustment::WidthBasedScreenHeight(), additionalOffset);
}

// Places the object a full widget length away from the widget, along one axis.
static Vector3 Beside(const Widget* widget, int length, int axis, const GameObject* toPlace, float padding,
                      bool isBefore, bool isBehind) {
  Vector3 place = toPlace->transform.LocalPosition();
  const Transform& transform = widget->gameObject->transform;
  const float distance = transform.LocalScale()[axis] * float(length) + padding;
  // Without a direction the object keeps its place. With length 100, scale 2 and padding 10, the
  // distance is 210 from the widget's position.
  if (isBefore || isBehind) place[axis] = transform.LocalPosition()[axis] + (isBehind ? distance : -distance);
  return place;
}
Vector3 PositionWidgetRelativeToWidgetHorizontal(const Widget* widget, const GameObject* toPlace, float padding,
                                                 PositionToThe position) {
  return Beside(widget, widget->Width(), 0, toPlace, padding, position == PositionToThe::Left,
                position == PositionToThe::Right);
}
Vector3 PositionWidgetRelativeToWidgetVertical(const Widget* widget, const GameObject* toPlace, float padding,
                                               PositionToThe position) {
  // Bottom is the negative direction on this axis, as Left is on the horizontal one.
  return Beside(widget, widget->Height(), 1, toPlace, padding, position == PositionToThe::Bottom,
                position == PositionToThe::Top);
}
}  // namespace MathHelper
