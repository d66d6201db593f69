#include "course/View.h"

Vec3 View::Forward() const { return AtHeight(WayOf(heading) * std::cos(pitch), -std::sin(pitch)); }
Vec3 View::Right() const { return AtHeight(RightOf(WayOf(heading)), 0); }
Vec3 View::Up() const { return AtHeight(WayOf(heading) * std::sin(pitch), std::cos(pitch)); }

Projection::Projection(const View& view, const Format& format)
    : eye(view.position),
      forward(view.Forward()),
      right(view.Right()),
      up(view.Up()),
      centre{format.width / 2.0, format.height / 2.0},
      focal(format.Focal()) {}

namespace {

constexpr double kLongShot = 640;  // feet

// The nearest view of those whose ids begin alike.
const View* NearestOfKind(const std::vector<View>& views, const char* kind, Vec2 point) {
  const View* nearest = nullptr;
  const auto distance = [&](const View* view) { return Length(OnMap(view->position) - point); };
  for (const View& view : views) {
    if (view.id.starts_with(kind) && (!nearest || distance(&view) < distance(nearest))) nearest = &view;
  }
  return nearest;
}

// The point of the line that lies so far short of where a long shot comes down.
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

// A client takes the nearest view that shows the whole golfer with the pin behind, and of those about as near the one
// that has the golfer most in the middle, but not in front of the pin. This is a guess at its choice: a wrong one costs
// a wait and nothing else.
std::vector<const View*> ViewsForLie(const std::vector<View>& views, const Pin& pin, Vec3 lie, std::size_t count) {
  constexpr double kNearest = 13.8, kGolferWidth = 4.4, kGolferHeight = 6;
  const Format format;
  const Vec2 toPin = pin.position - OnMap(lie);
  std::vector<std::pair<double, const View*>> ranked;
  for (const View& view : views) {
    if (view.tags.starts_with("aerial") || (!view.pinId.empty() && view.pinId != pin.id)) continue;
    const Projection projection(view, format);
    const ImagePoint ball = projection.ToImage(lie), flag = projection.ToImage(AtHeight(pin.position, lie.z));
    if (ball.depth < kNearest || flag.depth < ball.depth) continue;
    const double scale = format.Focal() / ball.depth;
    if (ball.x < kGolferWidth * scale || ball.x >= format.width) continue;
    if (ball.y < kGolferHeight * scale || ball.y + 0.7 * scale >= format.height) continue;
    const bool isPinAside = Length(toPin) < 150 && std::abs(flag.x / format.width - 0.5) > 1.0 / 6;
    const bool isOffLine =
        Length(toPin) < 50 && Dot(Unit(toPin), Unit(pin.position - OnMap(view.position))) < std::cos(Radians(15));
    const bool hidesPin = ball.x > flag.x && ball.x - kGolferWidth * scale < flag.x;
    const double offCentre = std::abs(ball.x / format.width - 0.5);
    ranked.emplace_back(ball.depth + 12 * offCentre + 2 * hidesPin + 1e4 * isPinAside + 1e3 * isOffLine, &view);
  }
  std::ranges::sort(ranked);
  std::vector<const View*> likeliest;
  for (std::size_t i = 0; i < std::min(count, ranked.size()); ++i) likeliest.push_back(ranked[i].second);
  return likeliest;
}
