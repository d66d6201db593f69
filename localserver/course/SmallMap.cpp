#include "course/SmallMap.h"

#include <array>

#include "course/paint/Encode.h"

namespace localserver {

namespace {

// Pixels from the map's outline, negative inside.
double OutsideOfOutline(int x, int y) {
  constexpr double kCorner = 16;
  const Vec2 half{SmallMap::kWidth / 2.0, SmallMap::kHeight / 2.0};
  const Vec2 out{std::abs(x + 0.5 - half.x) - half.x + kCorner, std::abs(y + 0.5 - half.y) - half.y + kCorner};
  return Length(Vec2{std::max(out.x, 0.0), std::max(out.y, 0.0)}) - kCorner;
}

}  // namespace

SmallMap SmallMap::OfFairway(const Hole& hole) {
  constexpr double kBehindTee = 60, kBeyondGreen = 150;
  const Vec2 tee = hole.line.front(), axis = hole.green.centre - tee;
  const Vec2 middle = tee + axis * 0.5 + Unit(axis) * ((kBeyondGreen - kBehindTee) / 2);
  const double bend = Dot(PointAlong(hole.line, hole.length / 2) - tee, RightOf(Unit(axis)));
  return {middle + RightOf(Unit(axis)) * (bend / 2), HeadingOf(axis),
          (Length(axis) + kBehindTee + kBeyondGreen) / (kHeight - 12)};
}

SmallMap SmallMap::OfGreen(const Hole& hole) {
  const double reach = std::max(hole.green.radius.x, hole.green.radius.y) + 20;
  return {hole.green.centre, OfFairway(hole).heading, 2 * reach / kWidth};
}

Vec2 SmallMap::TopLeft() const {
  return centre + (DirectionOf(heading) * kHeight - RightOf(DirectionOf(heading)) * kWidth) * (feetPerPixel / 2);
}

Vec2 SmallMap::FromTopLeft(Vec2 point) const {
  return {Dot(point - TopLeft(), RightOf(DirectionOf(heading))), -Dot(point - TopLeft(), DirectionOf(heading))};
}

std::string SmallMap::Paint(const Scenery& scenery) const {
  constexpr double kAbove = 60000;  // high enough to avoid a visible perspective
  constexpr double kRim = 4;
  constexpr std::array<double, 3> kInk = {8, 34, 46};
  const View view{.position = AtHeight(centre, kAbove), .heading = heading, .pitch = M_PI / 2};
  const Painting painting = localserver::Paint(scenery, view, {kWidth, kHeight, kAbove / feetPerPixel / kWidth});
  std::vector<std::uint8_t> pixels;
  for (int y = 0; y < kHeight; ++y) {
    for (int x = 0; x < kWidth; ++x) {
      const double outside = OutsideOfOutline(x, y), ink = std::clamp(outside + kRim + 0.5, 0.0, 1.0);
      for (int channel = 0; channel < 3; ++channel) {
        pixels.push_back(
            static_cast<std::uint8_t>(Mix(painting.colors[3 * (y * kWidth + x) + channel], kInk[channel], ink)));
      }
      pixels.push_back(static_cast<std::uint8_t>(255 * std::clamp(0.5 - outside, 0.0, 1.0)));
    }
  }
  return ToPng(kWidth, kHeight, pixels);
}

}  // namespace localserver
