#include "course/View.h"

namespace {

constexpr double kEyeHeight = 6;

double HeadingOf(Vec2 direction) { return std::atan2(direction.x, -direction.y); }

// A camera over a point of the ground that looks at another one.
View LookingAt(const Hole& hole, std::string id, Vec2 from, double above, Vec2 at, double targetAbove = 0) {
  const Vec3 position{from.x, from.y, hole.Height(from) + above};
  const double drop = position.z - hole.Height(at) - targetAbove;
  return {.id = std::move(id),
          .position = position,
          .heading = HeadingOf(at - from),
          .pitch = std::atan2(drop, Length(at - from))};
}

void AddTeeViews(const Hole& hole, std::vector<View>& views) {
  for (const auto& tee : hole.tees) {
    const Vec2 ahead = Unit(PointAlong(hole.line, Project(hole.line, tee.position).along + 350) - tee.position);
    View view = LookingAt(hole, "tee-" + tee.id, tee.position - ahead * 20 + RightOf(ahead) * 1.5, kEyeHeight,
                          tee.position + ahead * 70);
    view.tee = &tee;
    views.push_back(std::move(view));
  }
}

// Wherever the ball comes to rest, one of these has it a few steps in front.
void AddWalkingViews(const Hole& hole, std::vector<View>& views) {
  constexpr double kStep = 48, kLane = 55;
  const double length = LengthOf(hole.line);
  for (double along = 60; along < length - 20; along += kStep) {
    const Vec2 point = PointAlong(hole.line, along);
    const Vec2 ahead = Unit(PointAlong(hole.line, std::min(along + 240, length)) - point);
    for (int lane = -3; lane <= 3; ++lane) {
      const Vec2 from = point + RightOf(ahead) * (lane * kLane);
      if (!hole.IsInside(from) || hole.DistanceOutside(Surface::Water, from) < 3) continue;
      const Vec2 target = length - along < 420 ? hole.green.centre : from + ahead * 200;
      views.push_back(LookingAt(
          hole,
          "walk-" + std::to_string(static_cast<int>(along)) + (lane < 0 ? "l" : "r") + std::to_string(std::abs(lane)),
          from, kEyeHeight, from + Unit(target - from) * 60));
    }
  }
}

void AddAerialViews(const Hole& hole, std::vector<View>& views) {
  const double length = LengthOf(hole.line);
  for (double along = 240; along < length + 100; along += 170) {
    const double target = std::min(along, length);
    const Vec2 at = PointAlong(hole.line, target);
    const Vec2 ahead = Unit(at - PointAlong(hole.line, target - 120));
    for (const int side : {1, -1}) {
      View view = LookingAt(hole, std::string(side > 0 ? "air-" : "back-") + std::to_string(static_cast<int>(along)),
                            at - ahead * (side * 200), 95, at + ahead * (side * 40));
      view.tags = "aerial";
      views.push_back(std::move(view));
    }
  }
}

void AddGreenViews(const Hole& hole, std::vector<View>& views) {
  const double reach = std::max(hole.green.radius.x, hole.green.radius.y);
  const Vec2 toFront = Unit(hole.line[hole.line.size() - 2] - hole.green.centre);
  for (int ring = 0; ring < 2; ++ring) {
    for (int step = 0; step < 8; ++step) {
      const double angle = step * M_PI / 4;
      const Vec2 out = toFront * std::cos(angle) + RightOf(toFront) * std::sin(angle);
      const Vec2 from = hole.green.centre + out * (reach + 14 + 26 * ring);
      if (hole.DistanceOutside(Surface::Water, from) < 3) continue;
      views.push_back(LookingAt(hole,
                                ring + step == 0 ? kGreenView : "green-" + std::to_string(ring) + std::to_string(step),
                                from, kEyeHeight + 1.5 * ring, hole.green.centre));
    }
  }
  for (const auto& pin : hole.pins) {
    for (const int side : {1, -1}) {
      View view = LookingAt(hole, (side > 0 ? "pin-front-" : "pin-back-") + pin.id,
                            pin.position + toFront * (side * 13.0), 3.5, pin.position - toFront * (side * 10.0));
      view.pinId = pin.id;
      views.push_back(std::move(view));
    }
  }
}

// The hole at its best, for course cards.
View Portrait(const Hole& hole) {
  const double length = LengthOf(hole.line);
  const Vec2 from = PointAlong(hole.line, length - std::min(430.0, length * 0.8));
  View view = LookingAt(hole, kPortrait, from + RightOf(Unit(hole.green.centre - from)) * 60, 38, hole.green.centre);
  view.tags = "aerial,noZoom";
  return view;
}

}  // namespace

Vec3 View::Forward() const {
  return {std::sin(heading) * std::cos(pitch), -std::cos(heading) * std::cos(pitch), -std::sin(pitch)};
}
Vec3 View::Right() const { return {std::cos(heading), std::sin(heading), 0}; }
Vec3 View::Up() const {
  return {std::sin(heading) * std::sin(pitch), -std::cos(heading) * std::sin(pitch), std::cos(pitch)};
}

ImagePoint Project(const View& view, const Format& format, Vec3 point) {
  const Vec3 offset = point - view.position;
  const double depth = Dot(offset, view.Forward()), scale = format.Focal() / depth;
  return {format.width / 2.0 + Dot(offset, view.Right()) * scale, format.height / 2.0 - Dot(offset, view.Up()) * scale,
          depth};
}

std::vector<View> ViewsOf(const Hole& hole) {
  std::vector<View> views{Portrait(hole)};
  AddTeeViews(hole, views);
  AddWalkingViews(hole, views);
  AddAerialViews(hole, views);
  AddGreenViews(hole, views);
  return views;
}
