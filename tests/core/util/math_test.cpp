/*
 * Covers conversion between server and engine positions, angles, rounding, sampled curves, screen
 * shapes, rectangles and a projection matrix. The helpers work on their arguments, except for the
 * panel check, which reads the global screen size and so needs that size put back afterwards.
 */
#include <gtest/gtest.h>

#include "core/util/MathHelper.h"
#include "core/util/MatrixHelper.h"
#include "core/util/RectExtension.h"
#include "engine/ui/Screen.h"

using namespace MathHelper;

TEST(MathHelper, ConvertsPositionsAndAddsAngles) {
  const Vector3 server(1, 2, 3);
  // The engine's y is the server's z, and the engine's z is the server's y negated.
  EXPECT_EQ(JexToEnginePosition(server), Vector3(1, 3, -2));
  EXPECT_EQ(EngineToJexPosition(JexToEnginePosition(server)), server);

  // Headings start at +z and grow towards +x, staying within 0 to 360: -x is 270, not -90.
  const std::pair<Vector3, float> headings[] = {{{0, 0, 1}, 0}, {{1, 0, 0}, 90}, {{0, 0, -1}, 180}, {{-1, 0, 0}, 270}};
  for (const auto& [to, degrees] : headings) EXPECT_FLOAT_EQ(GetHeading({0, 0, 0}, to), degrees);
  EXPECT_FLOAT_EQ(AddAngles(350, 20), 10);
  EXPECT_FLOAT_EQ(AddAngles(-30, 0), 330);
  // The result is the signed shorter way from the first angle to the second. A half turn comes out
  // as -180, not 180.
  EXPECT_FLOAT_EQ(GetRelativeAngle(10, 350), -20);
  EXPECT_FLOAT_EQ(GetRelativeAngle(350, 10), 20);
  EXPECT_FLOAT_EQ(GetRelativeAngle(0, 180), -180);
}

TEST(MathHelper, RoundsWrapsAndChecksRanges) {
  // Halves go up, so -2.5 gives -2.
  EXPECT_EQ(RoundToTheRightInt(2.5F), 3);
  EXPECT_EQ(RoundToTheRightInt(-2.5F), -2);
  EXPECT_EQ(RoundToTheRightInt(-2.6F), -3);
  // Values run from 1 to the maximum, both included, so the step after 5 is 1.
  EXPECT_EQ(WrapValue(5, 5, 1), 1);
  EXPECT_EQ(WrapValue(1, 5, -1), 5);
  // By default the lower bound is inside and the upper outside; the fourth argument excludes the
  // lower, the fifth includes the upper.
  EXPECT_TRUE(InRange(1, 1, 2) && !InRange(2, 1, 2) && InRange(2, 1, 2, false, true) && !InRange(1, 1, 2, true));
}

TEST(MathHelper, ReadsSampledCurves) {
  std::vector<float> curve(101);
  for (int i = 0; i < 101; ++i) curve[std::size_t(i)] = float(i * i);
  // With 101 samples, 0.995 lies halfway between samples 99 and 100: (9801 + 10000) / 2 = 9900.5.
  EXPECT_NEAR(ApplyCurve(0.995F, curve), (99 * 99 + 100 * 100) / 2.0, 1);
  // From 1 upwards the result is 1, not the last sample, which is 10000 here. Negative values and
  // NaN give 0.
  const std::pair<float, float> outside[] = {{1, 1}, {7, 1}, {-1, 0}, {std::nanf(""), 0}};
  for (const auto& [value, result] : outside) EXPECT_EQ(ApplyCurve(value, curve), result) << value;
  // The middle of the full curve is sample 50, which a span of three does not have; the answer is
  // 0.
  EXPECT_EQ(ApplyCurve(0.5F, std::span(curve).first(3)), 0);
}

TEST(MathHelper, KnowsWideScreens) {
  const int width = Screen::Width(), height = Screen::Height();
  for (const auto& [w, h, wide] : {std::tuple(1024, 768, false), {1920, 1080, true}, {1280, 960, false}}) {
    Screen::SetSize(w, h);
    EXPECT_EQ(DoWeNeedBiggerPanels(), wide);
  }
  Screen::SetSize(width, height);
  // The top edge stays put: -50 + 400 / 2 = 150, and 150 - 588 / 2 = -144 is the new centre.
  EXPECT_EQ(AdjustClippingPanelToHeight({0, -50, 600, 400}, 588), Vector4(0, -144, 600, 588));
}

TEST(RectExtension, CombinesAndClampsRectangles) {
  using namespace RectExtension;
  const Rect unit{{0, 0}, {1, 1}};
  // A rectangle does not contain itself, but a shared edge is enough to intersect.
  EXPECT_FALSE(ContainsRect(unit, unit));
  EXPECT_TRUE(Intersects(unit, {{1, 0}, {2, 1}}));
  EXPECT_EQ(Union(unit, {{2, 2}, {3, 3}}), (Rect{{0, 0}, {3, 3}}));
  // Clamping moves the rectangle and keeps its size: the height of 0.5 is shifted to start at 0.
  EXPECT_EQ(Clamp(unit, {{0.5F, -3}, {1, -2.5F}}), (Rect{{0.5F, 0}, {1, 0.5F}}));
  EXPECT_EQ(Clamp(unit, {{0, 0}, {3, 1}}), (Rect{{-1, 0}, {2, 1}}))
      << "a rectangle larger than its bounds should be centred on them";
}

TEST(MatrixHelper, ProjectsFrustums) {
  const Matrix4 matrix = MatrixHelper::PerspectiveOffCenterMatrix(-1, 1, -1, 1, 1, 3);
  const Vector4 nearPoint = matrix * Vector4(1, 1, -1, 1), farPoint = matrix * Vector4(0, 0, -3, 1);
  // The product is still in clip space; dividing by w brings the near plane to -1 and the far
  // plane to 1.
  EXPECT_EQ(nearPoint / nearPoint.w, Vector4(1, 1, -1, 1));
  EXPECT_EQ(farPoint / farPoint.w, Vector4(0, 0, 1, 1));
}
