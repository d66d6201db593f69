#pragma once
#include <cstddef>
#include <memory>
#include <span>

#include "core/terms/SwingType.h"
#include "engine/object/Transform.h"

struct SwingMeterParameters;
struct SwingTypeDef;

// The arithmetic of the swing meter. Lengths are pixels and places are counted from the zero-power point in the meter's
// middle: the back-swing grows to the left of it, and the zones lie to the right.
namespace SwingMeterRules {
// A zone's share of the screen's width. A club value of 100 per cent makes it half as wide as the meter.
float RegionShare(float meterShare, float percent);
int EvenSize(float size);  // keeps a shape symmetrical about its middle

// The back-swing
float FullPull(float meterShare, int screenHeight);                                                  // in pixels
float PowerFromDrag(const Vector2& sincePress, float deadZone, float meterShare, int screenHeight);  // 0 to 1
int BackSwingWidth(float meterPower, float meterWidth);

struct ZoneWidths {
  int center = 4, sweet = 0, accurate = 0;
};
ZoneWidths ZonesAt(const SwingMeterParameters& meter, float powerPercent, bool isPutt, int screenWidth);

// The down-swing starts at the power mark and always takes the same time to the meter's end.
float DownSwingProgress(const SwingMeterParameters& meter, float seconds);  // 0 to 1
int DownSwingWidth(float progress, float meterWidth, int backSwingWidth);

// The tap
inline constexpr int zeroLineWidth = 2;
inline bool IsTapTooEarly(int barEnd) { return barEnd <= zeroLineWidth; }  // such a tap is ignored
inline int ZoneCenter(float meterWidth) { return int(meterWidth / 4); }
struct Tap {
  float accuracy = 0;  // 1 in the centre; in a zone, from 0 at its inner edge to 1 at its outer one; 0 for a miss
  AccuracyRegion region = AccuracyRegion::None;
};
Tap JudgeTap(int fromCenter, const ZoneWidths& zones);  // `fromCenter` below 0: early

// The putting-power band
float EstimatePuttFeet(const Vector3& start, const Vector3& aim, float greenSpeed, float elevationWeight);
std::size_t PuttStrengthFor(float estimate, std::span<const std::shared_ptr<const SwingTypeDef>> strengths);
struct PuttBand {
  float from = 0;  // the distance of its weak end from the zero-power point
  int width = 0;
  bool fits = false;  // on the meter
};
PuttBand PuttBandFor(float estimate, float strengthFeet, int halfMeterWidth);
}  // namespace SwingMeterRules
