/*
 * Turns drags, times and taps on the swing meter into powers, widths and judgements. The functions
 * keep no state; the result of one fits the arguments of the next. In a swing, PowerFromDrag gives
 * the power, BackSwingWidth draws it, DownSwingProgress and DownSwingWidth run the bar back, and
 * JudgeTap compares the tap with the widths from ZonesAt. For putts, EstimatePuttFeet feeds
 * PuttStrengthFor, and PuttBandFor places the same estimate on the meter of the chosen strength.
 */
#include "play/aim/meter/SwingMeterRules.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/util/MathHelper.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterParameters.h"

namespace SwingMeterRules {
// The error of a tap, for each per cent of the way from a zone's inner edge to its outer one.
static constexpr std::array<float, 101> sweetCurve{
    0,       0.0012F, 0.0037F, 0.0062F, 0.0087F, 0.0112F, 0.0137F, 0.0187F, 0.0225F, 0.0262F, 0.03F,   0.0337F, 0.0387F,
    0.0437F, 0.0487F, 0.055F,  0.0612F, 0.0662F, 0.0737F, 0.08F,   0.0862F, 0.0937F, 0.1012F, 0.11F,   0.1175F, 0.1262F,
    0.135F,  0.145F,  0.155F,  0.1649F, 0.1749F, 0.1849F, 0.1975F, 0.2087F, 0.2212F, 0.2337F, 0.2462F, 0.26F,   0.2737F,
    0.2874F, 0.3025F, 0.3162F, 0.3312F, 0.3487F, 0.3637F, 0.3812F, 0.3987F, 0.415F,  0.4325F, 0.45F,   0.4675F, 0.485F,
    0.5024F, 0.5212F, 0.5387F, 0.5575F, 0.5762F, 0.5937F, 0.6124F, 0.63F,   0.6487F, 0.665F,  0.6812F, 0.6987F, 0.7137F,
    0.7312F, 0.7462F, 0.7612F, 0.7762F, 0.7912F, 0.805F,  0.8187F, 0.8312F, 0.8437F, 0.855F,  0.8675F, 0.8775F, 0.8874F,
    0.8975F, 0.9075F, 0.9162F, 0.925F,  0.9325F, 0.94F,   0.9462F, 0.9525F, 0.9587F, 0.9637F, 0.9687F, 0.9737F, 0.9775F,
    0.9812F, 0.9837F, 0.9887F, 0.9912F, 0.9912F, 0.9937F, 0.9962F, 0.9962F, 0.9975F, 1};
// Stays low for longer than the sweet curve: half way out it has reached 0.1475 against 0.4675,
// though both end at 1.
static constexpr std::array<float, 101> accurateCurve{
    0,       0,       0,       0,       0,       0.0012F, 0.0012F, 0.0025F, 0.0037F, 0.0037F, 0.0062F, 0.0062F, 0.0087F,
    0.0087F, 0.0112F, 0.0112F, 0.0137F, 0.0162F, 0.0162F, 0.0187F, 0.0212F, 0.0237F, 0.0262F, 0.0287F, 0.0312F, 0.0337F,
    0.0362F, 0.0387F, 0.0412F, 0.0437F, 0.0487F, 0.0512F, 0.0537F, 0.0587F, 0.0625F, 0.0662F, 0.0712F, 0.0737F, 0.0787F,
    0.0837F, 0.0887F, 0.0937F, 0.0987F, 0.1037F, 0.11F,   0.115F,  0.1212F, 0.1275F, 0.1337F, 0.1412F, 0.1475F, 0.155F,
    0.1625F, 0.17F,   0.1775F, 0.1875F, 0.195F,  0.2049F, 0.2149F, 0.225F,  0.235F,  0.2462F, 0.2575F, 0.2687F, 0.2812F,
    0.2937F, 0.3074F, 0.3212F, 0.3362F, 0.3512F, 0.3662F, 0.3837F, 0.4F,    0.4175F, 0.4375F, 0.4562F, 0.4775F, 0.4987F,
    0.5225F, 0.5475F, 0.5737F, 0.6012F, 0.6312F, 0.6612F, 0.6925F, 0.725F,  0.7574F, 0.7887F, 0.8212F, 0.8512F, 0.8787F,
    0.905F,  0.925F,  0.9437F, 0.9587F, 0.9725F, 0.9812F, 0.9887F, 0.9937F, 0.9962F, 1};

float RegionShare(float meterShare, float percent) { return meterShare / 200 * std::clamp(percent, 0.0F, 100.0F); }

int EvenSize(float size) {
  const int whole = int(std::nearbyint(size));  // halves go to the even number
  // An odd number goes up by one, so 4.6 becomes 5 and then 6, while 4.4 stays at 4. JudgeTap can
  // then halve a zone without losing a pixel.
  return whole + (whole & 1);
}

float FullPull(float meterShare, int screenHeight) {
  // A meter wider than 0.6 of the screen needs no longer pull than one of 0.6. The lower limit of
  // one pixel keeps PowerFromDrag from dividing by zero.
  return std::max(std::min(meterShare, 0.6F) * float(screenHeight), 1.0F);
}

// Only movement to the left and upwards counts.
float PowerFromDrag(const Vector2& sincePress, float deadZone, float meterShare, int screenHeight) {
  // A drag of (-30, 40) with a dead zone of 10 is a pull of 50 - 10 = 40, which is a power of 0.1
  // if the full pull is 400. Inside the dead zone the pull is negative and the clamp makes it 0.
  const float pull = std::hypot(std::min(sincePress.x, 0.0F), std::max(sincePress.y, 0.0F)) - deadZone;
  return std::clamp(pull / FullPull(meterShare, screenHeight), 0.0F, 1.0F);
}

int BackSwingWidth(float meterPower, float meterWidth) {
  // The bar stops one pixel short of the meter's end: a meter of 400 gives 199 at full power.
  return int(std::clamp(meterPower, 0.0F, 1.0F) * (meterWidth / 2 - 1));
}

// Takes the power in per cent, unlike the functions that use 0 to 1. The widths shrink evenly as
// power grows: shares of 0.2 at none and 0.1 at full give 0.15 at 50 per cent, or 150 pixels on a
// screen of 1000.
ZoneWidths ZonesAt(const SwingMeterParameters& meter, float powerPercent, bool isPutt, int screenWidth) {
  const auto width = [&](float atNoPower, float atFullPower) {
    return EvenSize((atNoPower - (atNoPower - atFullPower) * (powerPercent / 100)) * float(screenWidth));
  };
  const int accurate = width(meter.accurateRegionMax, meter.accurateRegionMin);
  // A putt has equal sweet and accurate zones, so JudgeTap finds no accurate region for it: a tap
  // outside the sweet zone is a miss.
  return {.sweet = isPutt ? accurate : width(meter.sweetRegionMax, meter.sweetRegionMin), .accurate = accurate};
}

float DownSwingProgress(const SwingMeterParameters& meter, float seconds) {
  constexpr float swingSpeedAdjust = 0.9F;
  const float duration = meter.swingSpeed * meter.swingSpeedFactor * swingSpeedAdjust;
  // Comes before the division, so a duration of 0 ends the swing at once instead of dividing by
  // zero.
  if (seconds >= duration) return 1;
  const float share = seconds / duration;
  // Squaring makes the bar start slowly and speed up: half way through the time it has covered a
  // quarter of the distance.
  return share * share;
}

int DownSwingWidth(float progress, float meterWidth, int backSwingWidth) {
  // The distance is the back-swing plus the right half of the meter. With a meter of 400 and a
  // back-swing of 100 it is 300, and the bar reaches the zero-power point at a progress of one
  // third. More power means a longer distance in the same time, so a faster bar.
  return std::max(int(progress * (meterWidth / 2 + float(backSwingWidth))), 1);
}

Tap JudgeTap(int fromCenter, const ZoneWidths& zones) {
  using enum AccuracyRegion;
  const int off = std::abs(fromCenter);
  const int center = zones.center / 2, sweet = zones.sweet / 2, accurate = zones.accurate / 2;
  const bool isLate = fromCenter > 0;
  const auto eased = [off](int inner, int outer, std::span<const float> curve) {
    // The callers below have already ruled out the inner zone, so the offset lies above `inner`
    // and at most at `outer`, and the divisor is positive. Half widths of 2 and 20 put an offset
    // of 11 half way: 9 / 18.
    return MathHelper::ApplyCurve(float(off - inner) / float(outer - inner), curve);
  };
  // The checks must go from the inside outwards, because a tap in an inner zone also lies within
  // the outer ones. A tap exactly on an edge belongs to the inner zone.
  if (off <= center) return {1, Center};
  if (off <= sweet) return {eased(center, sweet, sweetCurve), isLate ? SweetRight : SweetLeft};
  if (off <= accurate) return {eased(sweet, accurate, accurateCurve), isLate ? AccurateRight : AccurateLeft};
  return {0, isLate ? MissRight : MissLeft};
}

// The band reaches this far to each side of the estimate.
static constexpr float bandLow = 0.8F, bandHigh = 1.2F;

float EstimatePuttFeet(const Vector3& start, const Vector3& aim, float greenSpeed, float elevationWeight) {
  // A strength's distance applies to a green of this speed. The estimate includes a little way past the hole, and an
  // extra foot for each inch uphill.
  constexpr float standardSpeed = 8, pastTheHole = 1.5F, inchesPerFoot = 12;
  // An unknown or zero speed counts as the standard one. A green of speed 10 has a pace of 1.25,
  // so a distance of 18.5 feet gives (18.5 + 1.5) / 1.25 = 16.
  const float pace = greenSpeed > 0 ? greenSpeed / standardSpeed : 1;
  const float rise = aim.z - start.z;
  // The slope is added after the division, so the pace doesn't scale it. Downhill the rise is
  // negative and shortens the estimate.
  return (MathHelper::GetDistanceXY(start, aim) + pastTheHole) / pace + rise * inchesPerFoot * elevationWeight;
}

// Finds the first strength whose usable part reaches beyond the band, so the list must run from
// weak to strong. For an estimate of 20 the band ends at 24: a strength of 20 feet offers 19 and
// is passed over, one of 40 offers 38 and is taken. If none is enough the last one is returned,
// and an empty list gives 0, which is then no valid index.
std::size_t PuttStrengthFor(float estimate, std::span<const std::shared_ptr<const SwingTypeDef>> strengths) {
  constexpr float usable = 0.95F;  // the band keeps clear of the meter's end
  std::size_t index = 0;
  while (index + 1 < strengths.size() && float(strengths[index]->feet) * usable <= bandHigh * estimate) ++index;
  return index;
}

PuttBand PuttBandFor(float estimate, float strengthFeet, int halfMeterWidth) {
  if (strengthFeet <= 0) return {};
  const float end = float(halfMeterWidth);
  // An estimate of 20 on a strength of 40 with a half meter of 200 gives a band from 80 to 120. On
  // a strength of 20 it runs from 160 to 240, so the width is cut to 40 and `fits` is false.
  const float low = bandLow * estimate / strengthFeet * end, high = bandHigh * estimate / strengthFeet * end;
  const float width = std::clamp(high, 0.0F, end) - std::clamp(low, 0.0F, end);
  // `from` isn't clamped: if the whole band lies past the end, it exceeds the half meter and the
  // width is 0.
  return {.from = low, .width = int(width), .fits = high < end};
}
}  // namespace SwingMeterRules
