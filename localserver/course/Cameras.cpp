// Places the cameras of a hole. Clients choose among them by their own rules, and each group here serves some of these
// rules.
#include <array>

#include "course/View.h"

namespace localserver {

namespace {

constexpr const char* kAerial = "aerial";
constexpr const char* kAerialNoZoom = "aerial,noZoom";

std::string Whole(double figure) { return std::to_string(std::lround(figure)); }

class Cameras {
 public:
  explicit Cameras(const Hole& hole)
      : hole(hole), green(hole.green.centre), approach(HeadingOf(green - PointAlong(hole.line, hole.length - 150))) {}

  std::vector<View> Place() && {
    AddPortraits();
    AddTeeViews();
    AddAerialViews();
    AddGreenAerials();
    AddGlamourViews();
    AddTargetViews();
    for (const Pin& pin : hole.pins) AddPinViews(pin);
    AddLookingBack();
    AddGreenRings();
    AddFairwayRows();
    if (hole.sea) AddShoreRow(*hole.sea);
    return std::move(views);
  }

 private:
  // A point at this distance from a centre. Angle 0 is the side from which approach shots come.
  Vec2 Around(Vec2 centre, double degrees, double radius) const {
    return centre - DirectionOf(approach + Radians(degrees)) * radius;
  }

  // Adds a camera that shows a point of the ground in the middle of its picture, or lower if the camera is lifted.
  View& AddLookingAt(std::string id, Vec2 from, double above, Vec2 at, std::string tags = {}, double liftDegrees = 0) {
    const double height =
        ClearOfTrees(from, std::max(hole.land.Height(at) + above, hole.land.Height(from) + std::min(above, 9.0)));
    return views.emplace_back(
        View{.id = std::move(id),
             .position = AtHeight(from, height),
             .heading = HeadingOf(at - from),
             .pitch = std::atan2(height - hole.land.Height(at), Length(at - from)) - Radians(liftDegrees),
             .tags = std::move(tags)});
  }

  double ClearOfTrees(Vec2 point, double height) const {
    if (height < hole.land.Height(point) + 15) return height;
    for (const Tree& tree : hole.trees) {
      if (Length(tree.position - point) > tree.radius + 25) continue;
      height = std::max(height, hole.land.Height(tree.position) + tree.height + 12);
    }
    return height;
  }

  bool IsBlocked(Vec2 from, Vec2 ahead) const {
    return std::ranges::any_of(hole.trees, [&](const Tree& tree) {
      const Vec2 offset = tree.position - from;
      const double depth = Dot(offset, ahead), width = tree.species == Species::Spruce ? tree.radius : 3;
      return depth > tree.radius + 8 && depth < 42 && std::abs(Dot(offset, RightOf(ahead))) < width;
    });
  }

  // The camera height from which no rise hides the places where a ball may lie, such as the floor of a bunker. Places
  // that would need too much height are left to other cameras.
  double ClearOfRises(Vec2 from, Vec2 ahead, double height) const {
    constexpr int kSteps = 16;
    constexpr double kStep = 3, kFirstBall = 15, kMargin = 0.3, kMostRise = 9;
    std::array<double, kSteps> ground;
    double clear = height;
    for (int i = 0; i < kSteps; ++i) {
      const double feet = kStep * (i + 1);
      const Spot spot = hole.land.Survey(from + ahead * feet);
      ground[i] = spot.height - hole.land.Dug(spot.sand);
      if (feet < kFirstBall || spot.water < 2) continue;
      for (int before = 0; before < i; ++before) {
        const double top = ground[before] + kMargin, fall = top - ground[i];
        const double needed = top + fall * (before + 1) / (i - before);
        if (needed < height + kMostRise) clear = std::max(clear, needed);
      }
    }
    return clear;
  }

  // Adds a camera at eye level, tilted so that even the nearest ball appears above the swing meter. Near a pin, where
  // no horizon has to be visible, the ball also appears above the row of choices.
  void AddStroll(std::string id, Vec2 from, Vec2 towards, double eye, const std::string& pinId = {}) {
    constexpr double kNearestBall = 14;
    const double belowCentre = Radians(pinId.empty() ? 14.5 : 11);
    const Vec2 ahead = Unit(towards - from);
    if (IsBlocked(from, ahead)) from = from + RightOf(ahead) * 9;
    if (IsBlocked(from, ahead)) from = from - RightOf(ahead) * 18;
    if (!hole.IsInside(from + ahead * 45) || hole.land.Survey(from + ahead * 25).water < -25 || IsBlocked(from, ahead))
      return;
    const double ball = hole.land.Height(from + ahead * kNearestBall);
    const double usual =
        std::max({ball + eye, hole.land.Height(from) + 3, hole.land.Height(from + ahead * 32) + eye - 2});
    const double height = ClearOfRises(from, ahead, usual);
    views.push_back({.id = std::move(id),
                     .position = AtHeight(from, height),
                     .heading = HeadingOf(ahead),
                     .pitch = std::min(std::atan2(height - ball, kNearestBall) - belowCentre, Radians(14)),
                     .pinId = pinId,
                     .isStroll = true});
  }

  void AddPortraits() {
    AddLookingAt(kPortrait, Around(green, hole.number % 2 ? 10 : -10, 235), 40, green, kAerialNoZoom, 1);
    AddLookingAt(kPuttingView + std::to_string(hole.number), Around(green, 0, 112), 46, Around(green, 0, 14),
                 kAerialNoZoom);
  }

  void AddTeeViews() {
    for (const Tee& tee : hole.tees) {
      if (tee.isOnGreen) continue;
      const double along = std::min(Project(hole.line, tee.position).along + 660, hole.length);
      const Vec2 ahead = Unit(PointAlong(hole.line, along) - tee.position);
      views.push_back({.id = "tee-" + tee.id,
                       .position = hole.PlaceOf(tee) + AtHeight(ahead * -23 - RightOf(ahead) * 0.8, 8.4),
                       .heading = HeadingOf(ahead),
                       .pitch = Radians(7.5),
                       .tee = &tee});
    }
  }

  // The landing areas from above, from both sides, and high cameras that keep a ball in the picture at its apex.
  void AddAerialViews() {
    for (double along = 240; along < hole.length - 40; along += 110) {
      const auto on = [&](double offset) { return PointAlong(hole.line, along + offset); };
      AddLookingAt("air-" + Whole(along), on(-200), 88, on(20), kAerial, 2);
      AddLookingAt("back-" + Whole(along), on(200), 70, on(-20), kAerialNoZoom, 9);
      AddLookingAt("chase-" + Whole(along), on(-220), 62, on(200), kAerialNoZoom, 4);
    }
  }

  // Approaches come from all sides, and clients show a putt from above only if a camera is near.
  void AddGreenAerials() {
    AddLookingAt("air-green", Around(green, 0, 200), 88, green, kAerial, 2);
    for (int degrees = 0; degrees < 360; degrees += 45) {
      AddLookingAt("over-" + Whole(degrees), Around(green, degrees, 108), 42, green, kAerial, 3);
      AddLookingAt("above-" + Whole(degrees), Around(green, degrees, 42), 23, Around(green, degrees, -4),
                   kAerialNoZoom);
    }
    AddLookingAt("stand", Around(green, 180, 72), 22, green, "noAerial", 5);
  }

  void AddGlamourViews() {
    const auto add = [&](const std::string& label, Vec2 from, double above, Vec2 at) -> View& {
      View& view = AddLookingAt("glamour-" + label, from, above, at, "aerial,noZoom,Glamour", 3);
      view.label = label;
      return view;
    };
    // Looks over the green, or down on it if trees lift the camera: the controls cover the lower part of the picture.
    const Vec2 behind = Around(green, 160, 105);
    const double usual = hole.land.Height(green) + 30;
    add("Behind", behind, 30, ClearOfTrees(behind, usual) > usual + 5 ? green : Around(green, 0, 40));
    add("Side", Around(green, hole.pathAside > 0 ? -100 : 100, 100), 28, green).isAnchored = true;
    if (hole.par > 3) add("Approach", PointAlong(hole.line, hole.length - 260, 25), 26, green);
  }

  void AddTargetViews() {
    for (const RangeTarget& target : hole.targets) {
      AddLookingAt("target-" + target.color, Around(target.position, 0, 130), 55, target.position,
                   kAerial + ("," + target.color));
    }
  }

  // Low cameras beside the cup show an arriving ball, and the rings show every putt and chip.
  void AddPinViews(const Pin& pin) {
    for (int degrees = 0; degrees < 360; degrees += 60) {
      AddLookingAt("cup-" + pin.id + "-" + Whole(degrees), Around(pin.position, degrees, 12), 3.6, pin.position, {}, 8)
          .pinId = pin.id;
    }
    // Clients take the nearest camera that isn't too near, but prefer a better one up to five feet farther away, so the
    // rings for most putts are five feet apart. Of the cameras with the golfer in the middle and not in front of the
    // pin, clients take the first: in this order, the one straight behind the ball.
    constexpr std::array<std::pair<int, int>, 9> kRings = {
        {{20, 12}, {30, 40}, {35, 27}, {40, 34}, {45, 41}, {50, 47}, {55, 58}, {60, 81}, {82, 60}}};
    for (const auto& [radius, count] : kRings) {
      for (int step = 0; step < count; ++step) {
        AddStroll("pin-" + pin.id + "-" + Whole(radius) + "-" + Whole(step),
                  Around(pin.position, 180 - 360.0 * step / count, radius), pin.position, 5.8, pin.id);
      }
    }
  }

  // Adds cameras that see a ball come down the fairway.
  void AddLookingBack() {
    for (double along = 330; along < hole.length + 60; along += 85) {
      for (const double aside : {-55, 0, 55}) {
        const Vec2 from = PointAlong(hole.line, along, aside), at = PointAlong(hole.line, along - 220, aside / 2);
        if (IsBlocked(from, Unit(at - from))) continue;
        views.push_back({.id = "reverse-" + Whole(along) + "_" + Whole(aside),
                         .position = AtHeight(from, hole.land.Height(from) + 9),
                         .heading = HeadingOf(at - from),
                         .pitch = Radians(1.5),
                         .isStroll = true});
      }
    }
  }

  // In front of the green, where most balls lie, the cameras stand closer together.
  void AddGreenRings() {
    for (const double radius : {112, 140, 170, 200, 245, 300}) {
      const double step = radius <= 200 ? 13 / radius * 180 / M_PI : 10;
      for (double degrees = -180; degrees < 180; degrees += std::abs(degrees) < 35 ? step : std::min(2 * step, 10.0)) {
        if (radius > 200 && std::abs(degrees) < 60) continue;
        AddStroll("ring-" + Whole(radius) + "_" + Whole(degrees), Around(green, degrees, radius), green, 6);
      }
    }
  }

  // The cameras of a row are all equally near, so clients take the one that shows the golfer in the middle.
  void AddFairwayRows() {
    constexpr double kRowStep = 30, kOuter = 200;  // few balls end farther aside
    constexpr std::array<double, 17> kLanes = {0,   11,  22,  34,  47,  60,  73,  86, 98,
                                               111, 124, 137, 150, 165, 182, 216, 250};
    int row = 0;
    for (double along = -20; along < hole.length - 60; along += kRowStep, ++row) {
      const Vec2 middle = PointAlong(hole.line, along);
      const Vec2 target = PointAlong(hole.line, std::min(along + 560, hole.length));
      const bool isSparse = along < 260;  // only mishits and drops in front of the water end here
      for (std::size_t lane = 0; lane < kLanes.size(); ++lane) {
        if (kLanes[lane] > kOuter && row % 2) continue;
        for (const double side : {1, -1}) {
          const Vec2 from = middle + RightOf(Unit(target - middle)) * (side * kLanes[lane]);
          if ((lane == 0 && side < 0) || Length(from - green) < 215) continue;
          if (isSparse && lane % 2 && hole.land.Survey(from + Unit(target - from) * 35).water > 15) continue;
          AddStroll("walk-" + Whole(along + 20) + "_" + Whole(side * kLanes[lane]), from, target, 6);
        }
      }
    }
  }

  // A ball that flies into the sea is dropped just inside the course, often far from the fairway.
  void AddShoreRow(const Plan::Sea& sea) {
    constexpr double kSpacing = 12, kWidestBeach = 180, kStep = 3, kBehindBall = 24;
    const auto isOnCourse = [&](Vec2 place) {
      const Surface surface = SurfaceOf(hole.land.Survey(place));
      return surface != Surface::Water && surface != Surface::OutOfBounds;
    };
    const double end = hole.size.x + hole.size.y;
    for (double aside = -end; aside < end; aside += kSpacing) {
      const Vec2 shore = sea.shore + RightOf(sea.outward) * aside;
      double beach = 0;
      while (beach < kWidestBeach && !isOnCourse(shore - sea.outward * beach)) beach += kStep;
      const Vec2 ball = shore - sea.outward * (beach + kStep);
      if (!hole.IsInside(ball) || Length(ball - green) < 215) continue;
      const Vec2 target = PointAlong(hole.line, std::min(Project(hole.line, ball).along + 560, hole.length));
      AddStroll("shore-" + Whole(aside), ball - Unit(target - ball) * kBehindBall, target, 6);
    }
  }

  const Hole& hole;
  const Vec2 green;
  const double approach;  // the heading of a shot into the green
  std::vector<View> views;
};

}  // namespace

std::vector<View> ViewsOf(const Hole& hole) { return Cameras(hole).Place(); }

}  // namespace localserver
