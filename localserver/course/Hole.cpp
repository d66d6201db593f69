#include "course/Hole.h"

#include <array>
#include <limits>
#include <sstream>

#include "course/Noise.h"
#include "course/Rows.h"

namespace {

constexpr double kLowest = 4;  // feet; nothing on the map lies lower
constexpr double kFringeWidth = 6;
constexpr double kTeeSize = 16;
constexpr double kGrid = 2;  // feet between the heights that are worked out; the others lie between them

std::vector<Vec2> ReadPoints(const std::string& text) {
  std::vector<Vec2> points;
  std::istringstream stream(text);
  Vec2 point;
  for (char mark = 0; stream >> point.x >> mark >> point.y; stream >> mark) points.push_back(point);
  return points;
}

Vec2 ReadVector(const pugi::xml_node& node, const char* x, const char* y) {
  return {node.attribute(x).as_double(), node.attribute(y).as_double()};
}

Patch ReadPatch(const pugi::xml_node& node, Surface surface, std::uint32_t seed) {
  return {.surface = surface,
          .centre = ReadVector(node, "x", "y"),
          .radius = ReadVector(node, "rx", "ry"),
          .turn = node.attribute("turn").as_double() * M_PI / 180,
          .seed = seed};
}

}  // namespace

double Patch::DistanceOutside(Vec2 point) const {
  const Vec2 offset = point - centre;
  const double c = std::cos(turn), s = std::sin(turn);
  const double x = (offset.x * c + offset.y * s) / radius.x, y = (offset.y * c - offset.x * s) / radius.y;
  const double out = std::sqrt(x * x + y * y), smaller = std::min(radius.x, radius.y);
  if (out > 4) return (out - 1) * smaller;  // too far for the waves to matter
  const double angle = std::atan2(y, x);
  const double wave = 0.09 * std::sin(2 * angle + seed) + 0.07 * std::sin(3 * angle + 2.1 * seed);
  return (out - 1 - wave) * smaller;
}

Hole::Hole(const pugi::xml_node& plan) {
  number = plan.attribute("number").as_int();
  par = plan.attribute("par").as_int();
  handicap = plan.attribute("handicap").as_int();
  size = ReadVector(plan, "width", "length");
  relief = plan.attribute("relief").as_double(10);
  dunes = plan.attribute("dunes").as_double();
  sunHeading = plan.attribute("sun").as_double(130);
  seed = plan.attribute("seed").as_uint(static_cast<unsigned>(number));
  line = ReadPoints(plan.attribute("line").value());

  const auto fairway = plan.child("fairway");
  fairwayFrom = fairway.attribute("from").as_double();
  fairwayTo = fairway.attribute("to").as_double();
  fairwayWidth = fairway.attribute("width").as_double();
  green = ReadPatch(plan.child("green"), Surface::Green, seed);
  green.centre = line.back();
  tilt = plan.child("green").attribute("tilt").as_double(0.02);
  for (const auto pin : plan.children("pin")) {
    pins.push_back({pin.attribute("id").value(), green.centre + ReadVector(pin, "dx", "dy")});
  }
  ReadTees(plan);
  for (const auto node : plan.children("sand"))
    patches.push_back(ReadPatch(node, Surface::Sand, seed + patches.size()));
  for (const auto node : plan.children("water"))
    patches.push_back(ReadPatch(node, Surface::Water, seed + patches.size()));
  for (const auto node : plan.children("hill")) {
    hills.push_back(
        {ReadVector(node, "x", "y"), node.attribute("radius").as_double(), node.attribute("height").as_double()});
  }
  LayGround();
  for (const auto grove : plan.children("trees")) PlantTrees(grove);
}

void Hole::ReadTees(const pugi::xml_node& plan) {
  for (const auto node : plan.children("tee")) {
    const Vec2 position = PointAlong(line, node.attribute("forward").as_double());
    tees.push_back(
        {node.attribute("id").value(), node.attribute("name").value(), node.attribute("color").value(), position});
    patches.push_back({.surface = Surface::Tee, .centre = position, .radius = {kTeeSize, kTeeSize}, .seed = 1});
  }
}

// A grove is an oval in which trees stand as thick as it says; none stands where the game is played.
void Hole::PlantTrees(const pugi::xml_node& grove) {
  const Patch area = ReadPatch(grove, Surface::DeepRough, seed);
  const double spacing = grove.attribute("spacing").as_double(28);
  const double pines = grove.attribute("pines").as_double(0.4);
  for (double y = area.centre.y - 1.3 * area.radius.y; y < area.centre.y + 1.3 * area.radius.y; y += spacing) {
    for (double x = area.centre.x - 1.3 * area.radius.x; x < area.centre.x + 1.3 * area.radius.x; x += spacing) {
      const auto random = [&](std::uint32_t what) {
        return Hash(static_cast<int>(x), static_cast<int>(y), seed * 7 + what);
      };
      const Vec2 position{x + spacing * (random(1) - 0.5), y + spacing * (random(2) - 0.5)};
      const bool isFree = DistanceFromFairway(position) > 22 && green.DistanceOutside(position) > 40 &&
                          DistanceOutside(Surface::Tee, position) > 25 &&
                          DistanceOutside(Surface::Water, position) > 12 &&
                          DistanceOutside(Surface::Sand, position) > 14;
      if (area.DistanceOutside(position) > 0 || !isFree) continue;
      const bool isPine = random(3) < pines;
      const double height = (isPine ? 38 : 28) + 22 * random(4);
      trees.push_back({position, height, height * (isPine ? 0.2 : 0.36), isPine});
    }
  }
}

bool Hole::IsInside(Vec2 point) const { return point.x >= 0 && point.y >= 0 && point.x < size.x && point.y < size.y; }

double Hole::DistanceOutside(Surface surface, Vec2 point) const {
  double nearest = std::numeric_limits<double>::max();
  for (const auto& patch : patches) {
    if (patch.surface == surface) nearest = std::min(nearest, patch.DistanceOutside(point));
  }
  return nearest;
}

double Hole::DistanceFromFairway(Vec2 point) const {
  if (fairwayWidth <= 0) return std::numeric_limits<double>::max();
  const LinePoint at = Project(line, point);
  const double wave = 1 + 0.22 * std::sin(at.along / 95 + seed) + 0.12 * std::sin(at.along / 41 + 2 * seed);
  // A box around the line, with round corners.
  const double round = fairwayWidth * 0.42;
  const double aside = std::abs(at.aside) - fairwayWidth / 2 * wave + round;
  const double beyond = std::max(fairwayFrom - at.along, at.along - fairwayTo) + round;
  return Length(Vec2{std::max(aside, 0.0), std::max(beyond, 0.0)}) + std::min(std::max(aside, beyond), 0.0) - round;
}

double Hole::DistanceFromRough(Vec2 point) const {
  constexpr double kAroundFairway = 42, kAroundGreen = 55, kPath = 30;
  return std::min({DistanceFromFairway(point) - kAroundFairway, green.DistanceOutside(point) - kAroundGreen,
                   std::abs(Project(line, point).aside) - kPath});
}

Surface Hole::SurfaceAt(Vec2 point) const {
  if (green.DistanceOutside(point) < 0) return Surface::Green;
  for (const auto& patch : patches) {
    if (patch.DistanceOutside(point) < 0) return patch.surface;
  }
  if (green.DistanceOutside(point) < kFringeWidth) return Surface::Fringe;
  if (DistanceFromFairway(point) < 0) return Surface::Fairway;
  return DistanceFromRough(point) < 0 ? Surface::Rough : Surface::DeepRough;
}

// Rolling ground, pressed flat where water lies, scooped out in the sand, levelled for the tees and the green.
double Hole::ShapedHeight(Vec2 point) const {
  const auto rolling = [&](Vec2 at) {
    double height = kLowest + 6 + relief * Layers(at * (1 / 260.0), seed, 4);
    for (const auto& hill : hills) {
      const double distance = Length(at - hill.centre) / hill.radius;
      height += hill.height * std::exp(-distance * distance * 2);
    }
    return height;
  };
  double height = rolling(point);
  if (dunes > 0)
    height += dunes * Layers(point * (1 / 70.0), seed + 9, 3) * SmoothStep(0, 70, DistanceFromRough(point));
  for (const auto& patch : patches) {
    const double outside = patch.DistanceOutside(point);
    if (patch.surface == Surface::Tee) {
      height = Mix(rolling(patch.centre) + 1.5, height, SmoothStep(0, 14, outside));
    } else if (patch.surface == Surface::Sand) {
      height -= 2.4 * SmoothStep(0, -12, outside) - 0.7 * SmoothStep(9, 1, outside);
    } else {
      height = Mix(rolling(patch.centre) - 4, height, SmoothStep(0, 50, outside));
    }
  }
  const double outside = green.DistanceOutside(point);
  if (outside < 40) {
    const Vec2 toFront = Unit(line[line.size() - 2] - green.centre), offset = point - green.centre;
    const double surface =
        rolling(green.centre) + 2 - tilt * Dot(offset, toFront) + 0.9 * (Noise(point * (1 / 34.0), seed + 50) - 0.5);
    height = Mix(surface, height, SmoothStep(4, 40, outside));
  }
  return std::max(height, kLowest);
}

void Hole::LayGround() {
  columns = static_cast<int>(size.x / kGrid) + 2;
  rows = static_cast<int>(size.y / kGrid) + 2;
  heights.resize(static_cast<std::size_t>(columns) * static_cast<std::size_t>(rows));
  ForRows(rows, [this](int row) {
    for (int column = 0; column < columns; ++column) {
      heights[static_cast<std::size_t>(row * columns + column)] =
          static_cast<float>(ShapedHeight(Vec2{static_cast<double>(column), static_cast<double>(row)} * kGrid));
    }
  });
  highest = *std::max_element(heights.begin(), heights.end());
}

double Hole::Height(Vec2 point) const {
  const double x = std::clamp(point.x / kGrid, 0.0, columns - 1.001);
  const double y = std::clamp(point.y / kGrid, 0.0, rows - 1.001);
  const int column = static_cast<int>(x), row = static_cast<int>(y);
  const float* at = &heights[static_cast<std::size_t>(row * columns + column)];
  const double u = x - column, v = y - row;
  return Mix(Mix(at[0], at[1], u), Mix(at[columns], at[columns + 1], u), v);
}

Vec3 Hole::Normal(Vec2 point) const {
  constexpr double d = 1.5;
  return Unit(Vec3{Height({point.x - d, point.y}) - Height({point.x + d, point.y}),
                   Height({point.x, point.y - d}) - Height({point.x, point.y + d}), 2 * d});
}

double LengthOf(const std::vector<Vec2>& line) {
  double length = 0;
  for (std::size_t i = 1; i < line.size(); ++i) length += Length(line[i] - line[i - 1]);
  return length;
}

Vec2 PointAlong(const std::vector<Vec2>& line, double along) {
  for (std::size_t i = 1; i < line.size(); ++i) {
    const double length = Length(line[i] - line[i - 1]);
    if (along <= length || i + 1 == line.size()) return line[i - 1] + Unit(line[i] - line[i - 1]) * along;
    along -= length;
  }
  return line.front();
}

LinePoint Project(const std::vector<Vec2>& line, Vec2 point) {
  LinePoint nearest{0, std::numeric_limits<double>::max()};
  double passed = 0;
  for (std::size_t i = 1; i < line.size(); ++i) {
    const Vec2 step = line[i] - line[i - 1], offset = point - line[i - 1];
    const double length = Length(step);
    const double along = std::clamp(Dot(offset, step) / length, 0.0, length);
    const double distance = Length(offset - Unit(step) * along);
    const double side = Dot(offset, RightOf(step)) < 0 ? -1 : 1;
    if (distance < std::abs(nearest.aside)) nearest = {passed + along, side * distance};
    passed += length;
  }
  return nearest;
}
