#pragma once
#include <cstdint>
#include <span>

#include "engine/draw/Rect.h"
#include "engine/object/Transform.h"

class GameObject;
class Widget;

namespace MathHelper {
// The server counts in feet with z up; the engine has y up.
Vector3 JexToEnginePosition(const Vector3& position);
Vector3 EngineToJexPosition(const Vector3& position);

float GetHeading(const Vector3& from, const Vector3& to);  // degrees; 0 is +z, 90 is +x
float AddAngles(float a, float b);                         // 0 to 360
float GetRelativeAngle(float from, float to);              // -180 to 180
float GetDistanceXY(const Vector3& a, const Vector3& b);
float GetDistanceXZ(const Vector3& a, const Vector3& b);  // horizontal distance

std::int32_t RoundToTheRightInt(float number);            // halves go up: -2.5 is -2
int WrapValue(int currentValue, int maxValue, int step);  // wraps around within 1 to maxValue

float ConvertValueTo01(float value, float oldMin, float oldMax);
float ConvertValueToRange(float value, float oldMin, float oldMax, float newMin, float newMax);
bool InRange(float value, float min, float max, bool excludeMin = false, bool includeMax = false);
bool InRange01(float value, bool excludeMin = false, bool includeMax = false);
// Reads a curve of 101 samples, one for each percent. 1 has the value 1, whatever the curve ends with.
float ApplyCurve(float value, std::span<const float> curve);

// The screen
inline constexpr float kBaseScreenHeight = 768;
inline constexpr int clippingPanelLowerEdge = -180;  // where scroll panels end, above the bottom of the screen
float ScreenHeightRatio();
float ScreenScaleHeight();  // pixels per unit of the fixed-size root
int ClippingPanelMaxHeight();
bool DoWeNeedBiggerPanels();  // wider than 4:3
bool NeedsHiResIPad();
Vector2 GetContentScaledScreenSize();  // pixels
Vector4 InlineWebViewSize(float borderOffsetFactor, float screenSizeFactor);

// Resize clip areas (centre x, centre y, width, height); the top edge stays.
Vector4 ConvertClippingPanel(const Vector4& clipRange, int additionalOffset = 0);  // down to the screen's lower edge
Vector4 ConvertClippingPanelVariableWidth(const Vector4& clipRange, int additionalOffset = 0);
Vector4 AdjustClippingPanelToHeight(const Vector4& clipRange, int height);

// Position that places an object beside a widget whose pivot is on the opposite edge.
enum class PositionToThe { Left, Right, Top, Bottom, Center };
Vector3 PositionWidgetRelativeToWidgetHorizontal(const Widget* widget, const GameObject* toPlace, float padding = 0,
                                                 PositionToThe position = PositionToThe::Right);
Vector3 PositionWidgetRelativeToWidgetVertical(const Widget* widget, const GameObject* toPlace, float padding = 0,
                                               PositionToThe position = PositionToThe::Top);
}  // namespace MathHelper
