/*
 * Checks the swing meter's arithmetic with plain numbers and no screen. The tests follow a swing:
 * a pull becomes power, power sets the zone widths, time moves the bar, and the tap is judged by
 * its distance from the centre. The last one turns a putt's distance into an estimate, a strength
 * and a band on the meter.
 */
#include <gtest/gtest.h>

#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/aim/meter/SwingMeterRules.h"

TEST(SwingMeterRules, OnlyAPullToTheLeftOrUpGivesPower) {
  const struct {
    Vector2 pull;
    float power;
  } cases[]{{{-10, 0}, 0},       {{-110, 0}, 0.25F}, {{0, 110}, 0.25F},     {{-66, 88}, 0.25F},
            {{300, 110}, 0.25F}, {{300, -300}, 0},   {{-110, -300}, 0.25F}, {{-900, 0}, 1}};
  // The first 10 of a pull are dead, and 0.5 * 800 = 400 beyond them is full power, so 110 gives
  // (110 - 10) / 400 = 0.25. Movement right or down is dropped first: {300, 110} counts as 110.
  for (const auto& [pull, power] : cases) {
    EXPECT_FLOAT_EQ(SwingMeterRules::PowerFromDrag(pull, 10, 0.5F, 800), power) << pull.x << " " << pull.y;
  }
}

TEST(SwingMeterRules, ZonesNarrowWithPowerAndStayOnTheMeter) {
  EXPECT_FLOAT_EQ(SwingMeterRules::RegionShare(0.5F, 130), 0.25F);
  EXPECT_FLOAT_EQ(SwingMeterRules::RegionShare(0.5F, -5), 0);
  EXPECT_EQ(SwingMeterRules::EvenSize(14.5F), 14);
  EXPECT_EQ(SwingMeterRules::EvenSize(15), 16);

  SwingMeterParameters meter;
  meter.sweetRegionMax = 0.06F, meter.sweetRegionMin = 0.02F;
  meter.accurateRegionMax = 0.2F, meter.accurateRegionMin = 0.1F;
  // At half power the accurate share is midway between 0.2 and 0.1, hence 150 of 1000. With the
  // putt flag set, the sweet zone takes that same width.
  EXPECT_EQ(SwingMeterRules::ZonesAt(meter, 0, false, 1000).sweet, 60);
  EXPECT_EQ(SwingMeterRules::ZonesAt(meter, 100, false, 1000).sweet, 20);
  EXPECT_EQ(SwingMeterRules::ZonesAt(meter, 50, false, 1000).accurate, 150);
  EXPECT_EQ(SwingMeterRules::ZonesAt(meter, 50, true, 1000).sweet, 150);
}

TEST(SwingMeterRules, TheBarMovesWithTheSquareOfTime) {
  SwingMeterParameters meter;
  EXPECT_EQ(SwingMeterRules::DownSwingProgress(meter, 0), 1)
      << "without a swing speed, the downswing should end at once";
  meter.swingSpeed = 1.2F;
  // At this speed the bar needs about 1.08 s, and (0.7637 / 1.08)² is 0.5. The factor 1.5
  // stretches that to 1.62 s, so 0.81 s gives 0.5² = 0.25.
  EXPECT_NEAR(SwingMeterRules::DownSwingProgress(meter, 0.7637F), 0.5, 0.001);
  EXPECT_EQ(SwingMeterRules::DownSwingProgress(meter, 1.081F), 1);
  meter.swingSpeedFactor = 1.5F;
  EXPECT_NEAR(SwingMeterRules::DownSwingProgress(meter, 0.81F), 0.25, 0.001);
}

TEST(SwingMeterRules, TapIsRatedByItsZoneAndThePositionInTheZone) {
  using enum AccuracyRegion;
  const struct {
    int fromCenter;
    AccuracyRegion region;
    float accuracy;
  } cases[]{{0, Center, 1},
            {-2, Center, 1},
            {2, Center, 1},
            {3, SweetRight, 0.0112F},
            {-12, SweetLeft, 0.4675F},
            {22, SweetRight, 1},
            {-23, AccurateLeft, 0},
            {42, AccurateRight, 0.1475F},
            {-62, AccurateLeft, 1},
            {63, MissRight, 0},
            {-63, MissLeft, 0}};
  // Each zone reaches half its width to either side, edge included: 22 is still sweet and 62 still
  // accurate. Negative offsets lie to the left.
  for (const auto& [fromCenter, region, accuracy] : cases) {
    const auto tap = SwingMeterRules::JudgeTap(fromCenter, {.sweet = 44, .accurate = 124});
    EXPECT_EQ(tap.region, region) << fromCenter;
    EXPECT_NEAR(tap.accuracy, accuracy, 0.0001) << fromCenter;
  }
  EXPECT_EQ(SwingMeterRules::JudgeTap(3, {.sweet = 0, .accurate = 0}).region, MissRight);
}

TEST(SwingMeterRules, ThePuttBandLiesAroundTheEstimate) {
  const float estimate = SwingMeterRules::EstimatePuttFeet({0, 0, 5}, {12, 16, 5}, 10, 1);
  EXPECT_FLOAT_EQ(estimate, 17.2F);
  EXPECT_FLOAT_EQ(SwingMeterRules::EstimatePuttFeet({0, 0, 5}, {12, 16, 6}, 10, 1), 29.2F);
  EXPECT_FLOAT_EQ(SwingMeterRules::EstimatePuttFeet({0, 0, 0}, {20, 0, 0}, 0, 1), 21.5F)
      << "without a green speed, the standard speed should apply";

  std::vector<std::shared_ptr<const SwingTypeDef>> strengths;
  for (const int feet : {10, 25, 60}) strengths.push_back(std::make_shared<SwingTypeDef>(SwingTypeDef{.feet = feet}));
  // An estimate of 19.9 already skips the 25-foot strength, and values outside the list end at its
  // first or last entry.
  for (const auto& [feet, index] : {std::pair{-3.0F, 0U}, {estimate, 1U}, {19.9F, 2U}, {500.0F, 2U}}) {
    EXPECT_EQ(SwingMeterRules::PuttStrengthFor(feet, strengths), index) << feet;
  }

  const auto band = SwingMeterRules::PuttBandFor(estimate, 25, 1000);
  // The band starts at 80 % of the estimate: 17.2 / 25 * 0.8 * 1000 = 550.4. On a 20-foot strength
  // it would start at 688 with a width of 344, past the meter's end.
  EXPECT_NEAR(band.from, 550.4, 0.01);
  EXPECT_EQ(band.width, 275);
  EXPECT_TRUE(band.fits);
  EXPECT_FALSE(SwingMeterRules::PuttBandFor(estimate, 20, 1000).fits);
  EXPECT_FALSE(SwingMeterRules::PuttBandFor(estimate, 0, 1000).fits);
}
