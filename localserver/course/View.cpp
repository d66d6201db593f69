#include "course/View.h"

namespace localserver {

Vec3 View::Forward() const { return AtHeight(DirectionOf(heading) * std::cos(pitch), -std::sin(pitch)); }
Vec3 View::Right() const { return AtHeight(RightOf(DirectionOf(heading)), 0); }
Vec3 View::Up() const { return AtHeight(DirectionOf(heading) * std::sin(pitch), std::cos(pitch)); }

Projection::Projection(const View& view, const Format& format)
    : eye(view.position),
      forward(view.Forward()),
      right(view.Right()),
      up(view.Up()),
      centre{format.width / 2.0, format.height / 2.0},
      focal(format.Focal()) {}

namespace {

constexpr double kLongShot = 640;  // feet

// The nearest view whose id begins with `kind`.
const View* NearestOfKind(const std::vector<View>& views, const char* kind, Vec2 point) {
  const View* nearest = nullptr;
  const auto distance = [&](const View* view) { return Length(OnMap(view->position) - point); };
  for (const View& view : views) {
    if (view.id.starts_with(kind) && (!nearest || distance(&view) < distance(nearest))) nearest = &view;
  }
  return nearest;
}

// The point of the hole's line this many feet short of where a long shot lands.
Vec2 ShortOfLanding(const Hole& hole, Vec2 lie, double feet) {
  return PointAlong(hole.line, Project(hole.line, lie).along + kLongShot - feet);
}

}  // namespace

const View* FindTeeZoom(const Hole& hole, const std::vector<View>& views, const Tee& tee) {
  return hole.par < 5 ? nullptr : NearestOfKind(views, "air-", ShortOfLanding(hole, tee.position, 260));
}

std::vector<const View*> ViewsForFlight(const Hole& hole, const std::vector<View>& views, Vec2 lie) {
  const Vec2 green = hole.green.centre, ahead = Unit(green - lie);
  if (Length(green - lie) > kLongShot) {
    return {NearestOfKind(views, "air-", ShortOfLanding(hole, lie, 260)),
            NearestOfKind(views, "chase-", ShortOfLanding(hole, lie, 400))};
  }
  return {NearestOfKind(views, "above-", green + ahead * 40), NearestOfKind(views, "over-", green + ahead * 100),
          NearestOfKind(views, "over-", green - ahead * 100)};
}

// Guesses which views a client will choose; a wrong guess only costs a wait. Clients take the nearest view that shows
// the whole golfer, with the pin behind, but prefer one up to 50 feet farther away if controls cover the ball. Among
// views that are about equally near, they prefer the golfer in the middle and not in front of the pin, then the first
// view.
std::vector<const View*> ViewsForLie(const std::vector<View>& views, const Pin& pin, Vec3 lie, std::size_t count) {
  constexpr double kNearest = 13.77, kAboutAsNear = 5, kGolferWidth = 4.4, kGolferHeight = 6;
  constexpr double kRow = 0.127, kCorner = 0.255, kEdge = 0.055;  // covered by controls, in widths of the picture
  struct Candidate {
    const View* view;
    int faults;
    double depth;
    int flaws;  // compared only if the views are about equally near

    bool IsBetterThan(const Candidate& other) const {
      if (faults != other.faults) return faults < other.faults;
      return std::abs(depth - other.depth) > kAboutAsNear ? depth < other.depth : flaws < other.flaws;
    }
  };
  const Format format;
  const Vec2 toPin = pin.position - OnMap(lie);
  const bool isNearPin = Length(toPin) < 150;
  std::vector<Candidate> candidates;
  for (const View& view : views) {
    if (view.tags.starts_with("aerial") || (!view.pinId.empty() && view.pinId != pin.id)) continue;
    const Projection projection(view, format);
    const ImagePoint ball = projection.ToImage(lie), flag = projection.ToImage(AtHeight(pin.position, lie.z));
    if (ball.depth < kNearest || flag.depth < ball.depth) continue;
    const double scale = format.Focal() / ball.depth;
    if (ball.x < kGolferWidth * scale || ball.x >= format.width) continue;
    if (ball.y < kGolferHeight * scale || ball.y + 0.7 * scale >= format.height) continue;
    const double across = ball.x / format.width;
    const double controls = across < 0.25 || across > 0.7 ? kCorner : kRow;
    const bool isCovered = std::abs(across - 0.5) > 0.5 - kEdge || ball.y > format.height - controls * format.width;
    const bool isPinAside = isNearPin && std::abs(flag.x / format.width - 0.5) > 1.0 / 6;
    const bool isOffLine =
        Length(toPin) < 50 && Dot(Unit(toPin), Unit(pin.position - OnMap(view.position))) < std::cos(Radians(15));
    const bool isAside = isNearPin && std::abs(ball.x / format.width - 0.5) > 1.0 / 6;
    const int column = static_cast<int>(5 * ball.x / format.width) - 2;
    const bool hidesPin = ball.x > flag.x && ball.x - kGolferWidth * scale < flag.x;
    candidates.push_back({&view, 10 * isPinAside + isOffLine, ball.depth + 50 * isCovered,
                          1000 * isAside + 100 * std::abs(column) + 10 * (column > 0) + hidesPin});
  }
  std::vector<const View*> likeliest;
  while (likeliest.size() < count && !candidates.empty()) {
    auto best = candidates.begin();
    for (auto other = best; other != candidates.end(); ++other) {
      if (other->IsBetterThan(*best)) best = other;
    }
    likeliest.push_back(best->view);
    candidates.erase(best);
  }
  return likeliest;
}

}  // namespace localserver
