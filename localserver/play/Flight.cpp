#include "play/Flight.h"

#include <algorithm>
#include <sstream>

#include "course/Noise.h"

namespace localserver {

namespace {

constexpr double kGravity = 32.2;
constexpr double kStep = 1.0 / kFramesPerSecond;
constexpr int kLongestFlight = 40 * kFramesPerSecond;
constexpr int kFramesPerMoment = 4;

constexpr double kAir = 0.005815;       // half the air's density times the ball's cross-section, over its mass
constexpr double kSpinLoss = 0.04;      // share per second
constexpr double kWindAtBall = 1.25;    // feet a second for each mile per hour: less than up at the flag
constexpr double kRampEnergy = 18;      // a green's friction times its speed
constexpr double kSlopePull = 5.0 / 7;  // of gravity: the rest goes into turning the ball
constexpr double kSlowestBounce = 2.2;  // feet per second; a slower ball rolls
constexpr double kAfterSkid = 0.75;     // share of the speed that is left when a sliding ball begins to roll
constexpr double kHardLanding = 45;     // feet per second into the ground, from which the ball digs in fully

constexpr double kCupRadius = 0.2, kCupDepth = 0.33;
constexpr double kCupSpeed = 5.5;  // feet per second; faster balls run over the cup
constexpr double kFlagstickRadius = 0.09, kFlagstickHeight = 7;
constexpr double kFlagstickSpeed = 9;  // feet per second; slower rolling balls drop into the cup
constexpr const char* kTreeSound = "1";

struct Footing {
  double bounce;    // share of the speed into the ground that is left
  double run;       // share of the speed along the ground that is left
  double bite;      // share of the spin that takes effect
  double friction;  // of a rolling ball, feet per second squared
};

Footing FootingOn(Surface surface, double greenSpeed) {
  switch (surface) {
    case Surface::Green: return {0.17, 0.38, 0.24, kRampEnergy / greenSpeed};
    case Surface::Fringe: return {0.18, 0.42, 0.20, 4};
    case Surface::Fairway:
    case Surface::Tee: return {0.22, 0.54, 0.16, 9};
    case Surface::Rough: return {0.15, 0.36, 0.08, 20};
    case Surface::DeepRough: return {0.09, 0.22, 0.04, 36};
    case Surface::Sand: return {0.03, 0.10, 0.02, 50};
    case Surface::Path:
    case Surface::Rock: return {0.6, 0.78, 0.05, 6};
    case Surface::Weeds:
    case Surface::Fescue:
    case Surface::OutOfBounds: return {0.08, 0.2, 0.03, 42};
    case Surface::Dune: return {0.06, 0.18, 0.03, 45};
    case Surface::Water: break;
  }
  return {0, 0, 0, 100};
}

// The ground under the ball: a hole, or an endless plain of one surface.
struct Field {
  const Hole* hole = nullptr;
  Surface plain = Surface::Fairway;

  double Height(Vec2 point) const { return hole ? hole->Height(point) : 0; }
  Vec3 Normal(Vec2 point) const { return hole ? hole->Normal(point) : Vec3{0, 0, 1}; }
  Surface SurfaceAt(Vec2 point) const { return hole ? hole->SurfaceAt(point) : plain; }
  bool IsInside(Vec2 point) const { return !hole || hole->IsInside(point); }
};

// The last moments of a ball that has reached the cup: over the edge, and down.
void Sink(Flight& flight, Vec3 cup) {
  const int frame = flight.path.back().frame;
  const Vec3 edge = flight.End();
  flight.events.push_back({frame, "cupstart", ""});
  flight.path.push_back({(edge + cup) * 0.5 - Vec3{0, 0, kCupDepth * 0.15}, frame + 6});
  flight.path.push_back({cup - Vec3{0, 0, kCupDepth * 0.5}, frame + 13});
  flight.path.push_back({cup - Vec3{0, 0, kCupDepth}, frame + 20});
  flight.events.push_back({frame + 20, "cupstop", ""});
  flight.isHoled = true;
  flight.surface = Surface::Green;
}

class Ball {
 public:
  Ball(Field field, const Strike& strike, const Conditions& conditions)
      : field(field), conditions(conditions), position(strike.from), spin(strike.backspin), tilt(strike.tilt) {
    position.z = field.Height(OnMap(position));
    ahead = DirectionOf(strike.heading);
    velocity =
        Vec3{ahead.x * std::cos(strike.loft), ahead.y * std::cos(strike.loft), std::sin(strike.loft)} * strike.speed;
    if (strike.loft <= 0) StartRolling();
  }

  Flight Run() {
    Mark();
    while (!isDone) {
      ++frame;
      if (isRolling) {
        Roll();
      } else {
        Soar();
      }
      if (!isDone && frame == kLongestFlight) Rest();
      if (!isDone && frame % kFramesPerMoment == 0) Mark();
    }
    return std::move(flight);
  }

 private:
  void Mark() {
    if (!flight.path.empty() && flight.path.back().frame == frame) flight.path.pop_back();
    flight.path.push_back({position, frame});
  }

  void Report(const char* kind, const char* argument = "") {
    Mark();
    flight.events.push_back({frame, kind, argument});
  }

  // Drag holds the ball back, and its backspin carries it: both grow with the spin and the square of the speed.
  Vec3 PullOfAir() const {
    const Vec3 through = velocity - Vec3{conditions.wind.x, conditions.wind.y, 0} * kWindAtBall;
    const double speed = std::max(std::sqrt(Dot(through, through)), 1.0);
    const double turning = std::clamp(spin / speed, 0.0, 0.7);
    const double drag = 0.2 + 0.33 * turning, lift = std::min(0.54 * std::pow(turning, 0.45), 0.36);
    const Vec2 level = Unit(OnMap(through));
    const Vec3 up = Vec3{-level.x * through.z, -level.y * through.z, Length(OnMap(through))} * (1 / speed);
    const Vec3 right{-level.y, level.x, 0};
    return (up * std::cos(tilt) + right * std::sin(tilt)) * (kAir * lift * speed * speed) -
           through * (kAir * drag * speed);
  }

  void Soar() {
    const Vec3 before = position;
    velocity = velocity + (PullOfAir() - Vec3{0, 0, kGravity}) * kStep;
    position = position + velocity * kStep;
    spin *= 1 - kSpinLoss * kStep;
    PassTrees();
    PassFlagstick(before);
    if (position.z <= field.Height(OnMap(position)) && !isDone) Land();
  }

  // Most balls find a way through the leaves; a trunk or a branch takes nearly all speed.
  void PassTrees() {
    if (!field.hole) return;
    for (const Tree& tree : field.hole->trees) {
      const Vec2 offset = OnMap(position) - tree.position;
      if (std::abs(offset.x) > tree.radius || std::abs(offset.y) > tree.radius) continue;
      const double up = (position.z - field.Height(tree.position)) / tree.height, out = Length(offset);
      const bool isInCrown = out < 0.75 * tree.CrownAt(up);
      const bool isBranch = isInCrown && lastTree != &tree && Hash(static_cast<int>(tree.position.x), frame, 3) < 0.45;
      const bool isTrunk = out < 1.2 && up < 0.8 && Dot(offset, OnMap(velocity)) < 0;
      if (isInCrown) lastTree = &tree;
      if (!isTrunk && !isBranch) continue;
      const Vec2 away = Unit(offset) * (isTrunk ? 8 : 2), kept = OnMap(velocity) * (isTrunk ? 0 : 0.12);
      velocity = {kept.x + away.x, kept.y + away.y, velocity.z * 0.2};
      spin = 0;
      return Report("collision", kTreeSound);
    }
  }

  // How far from the cup's centre the ball passed in this step; null if it hasn't passed the cup.
  std::optional<double> PassedCup(Vec3 before) const {
    if (!conditions.cup) return std::nullopt;
    const Vec2 step = OnMap(position - before), toCup = *conditions.cup - OnMap(before);
    const double along = Dot(step, toCup) / std::max(Dot(step, step), 1e-12);
    if (along <= 0 || along > 1) return std::nullopt;
    return Length(toCup - step * along);
  }

  void PassFlagstick(Vec3 before) {
    const auto miss = PassedCup(before);
    if (!conditions.hasFlagstick || !miss || *miss > kFlagstickRadius) return;
    if (position.z > field.Height(*conditions.cup) + kFlagstickHeight) return;
    position = {before.x, before.y, position.z};
    Report("collision", kFlagstickSound);
    if (isRolling && Length(OnMap(velocity)) < kFlagstickSpeed) return Drop();
    velocity = {velocity.x * -0.12, velocity.y * -0.12, velocity.z * 0.5};
    spin = 0;
  }

  // The ball bounces and loses speed, the more the harder it lands; backspin pulls it back.
  void Land() {
    position.z = field.Height(OnMap(position));
    if (!field.IsInside(OnMap(position))) return Leave();
    const Surface surface = field.SurfaceAt(OnMap(position));
    Report("bounce", SurfaceId(surface));
    if (surface == Surface::Water) return Rest();
    if (IsOverCup(0.7)) return Drop();

    const Footing footing = FootingOn(surface, conditions.greenSpeed);
    const Vec3 normal = field.Normal(OnMap(position));
    const double into = std::max(-Dot(velocity, normal), 0.0), hardness = std::min(into / kHardLanding, 1.0);
    const double run = 1 - (1 - footing.run) * std::pow(hardness, 0.65);
    const double bounce = footing.bounce + 0.2 * (1 - hardness) * std::min(footing.bounce / 0.17, 1.0);
    const Vec3 along = (velocity + normal * into) * run - Vec3{ahead.x, ahead.y, 0} * (spin * footing.bite * hardness);
    spin *= 0.55;
    tilt = 0;
    velocity = along + normal * (into * bounce);
    if (into * bounce >= kSlowestBounce) return;
    velocity = velocity * kAfterSkid;
    StartRolling();
  }

  void StartRolling() {
    velocity.z = 0;
    isRolling = true;
    Report("rollstart");
  }

  void Roll() {
    if (!field.IsInside(OnMap(position))) return Leave();
    const Surface surface = field.SurfaceAt(OnMap(position));
    if (surface == Surface::Water) {
      Report("bounce", SurfaceId(surface));
      return Rest();
    }
    const Vec2 speed = OnMap(velocity), downhill = OnMap(field.Normal(OnMap(position))) * (kGravity * kSlopePull);
    const double friction = FootingOn(surface, conditions.greenSpeed).friction;
    // A ball at rest stays on slopes that are too steep to stop a rolling ball.
    const bool isStill = Length(speed) < friction * kStep * 1.5 && Length(downhill) < friction * 1.5;
    if (Length(speed) < 1 && IsOverCup(0.9)) return Drop();
    if (isStill) return Rest();

    const Vec3 before = position;
    const Vec2 next = speed + (downhill - Unit(speed) * friction) * kStep;
    velocity = {next.x, next.y, 0};
    position = position + velocity * kStep;
    position.z = field.Height(OnMap(position));
    PassTrees();
    PassFlagstick(before);
    if (const auto miss = PassedCup(before); miss && *miss < kCupRadius && !isDone) CrossCup(*miss / kCupRadius);
  }

  // The nearer to the edge, the slower a ball must be to drop. A ball that doesn't drop is deflected by the lip.
  void CrossCup(double offCentre) {
    const double speed = Length(OnMap(velocity));
    if (speed < kCupSpeed * std::sqrt(1 - offCentre * offCentre)) return Drop();
    const Vec2 inward = Unit(*conditions.cup - OnMap(position)) * (offCentre * std::min(2.5 / speed, 0.7));
    const Vec2 next = Unit(Unit(OnMap(velocity)) + inward) * (speed * 0.75);
    velocity = {next.x, next.y, 0};
    conditions.cup.reset();  // only one chance
    Mark();
  }

  bool IsOverCup(double part) const {
    return conditions.cup && Length(OnMap(position) - *conditions.cup) < kCupRadius * part;
  }

  void Drop() {
    Mark();
    Sink(flight, {conditions.cup->x, conditions.cup->y, field.Height(*conditions.cup)});
    isDone = true;
  }

  void Leave() {
    Mark();
    flight.isOffTheMap = isDone = true;
  }

  void Rest() {
    if (isRolling) {
      Report("rollstop");
    } else {
      Mark();
    }
    flight.surface = field.SurfaceAt(OnMap(position));
    isDone = true;
  }

  const Field field;
  Conditions conditions;
  Vec3 position, velocity;
  Vec2 ahead;
  double spin, tilt;
  bool isRolling = false, isDone = false;
  int frame = 0;
  const Tree* lastTree = nullptr;
  Flight flight;
};

Flight FlyOverPlain(Strike strike, Surface plain) {
  strike.from = {};
  strike.heading = strike.tilt = 0;
  return Ball({.plain = plain}, strike, {}).Run();
}

}  // namespace

std::string Flight::PathText() const {
  std::ostringstream text;
  text.precision(7);
  for (const auto& [at, frame] : path) text << (frame ? "|" : "") << at.x << ',' << at.y << ',' << at.z << ',' << frame;
  return text.str();
}

std::string Flight::EventsText() const {
  std::string text;
  for (const auto& [frame, kind, argument] : events) {
    text += std::to_string(frame) + "," + kind + (argument.empty() ? "" : "," + argument) + "|";
  }
  return text + std::to_string(path.back().frame) + ",Complete";
}

Flight Fly(const Hole& hole, const Strike& strike, const Conditions& conditions) {
  return Ball({.hole = &hole}, strike, conditions).Run();
}

double SpeedFor(Strike strike, double feet, Surface ground) {
  const double turning = strike.speed > 0 ? strike.backspin / strike.speed : 0;  // a faster club spins the ball faster
  double slow = 0, fast = 420;
  for (int halving = 0; halving < 14; ++halving) {
    strike.speed = (slow + fast) / 2;
    strike.backspin = strike.speed * turning;
    (-FlyOverPlain(strike, ground).End().y < feet ? slow : fast) = strike.speed;
  }
  return strike.speed;
}

double PuttSpeedFor(double feet, double greenSpeed) { return std::sqrt(2 * kRampEnergy / greenSpeed * feet); }

// The flight over a plain, stretched to the right length and laid over the hole.
Flight FlyTo(const Hole& hole, Strike strike, Vec2 end, bool isHoled) {
  const Vec2 from = OnMap(strike.from), way = end - from;
  const Surface ground = hole.SurfaceAt(end);
  const Surface plain = strike.loft > 0 ? ground : Surface::Green;
  const double feet = std::max(Length(way), 0.5), speed = SpeedFor(strike, feet, plain);
  strike.backspin *= speed / std::max(strike.speed, 1.0);
  strike.speed = speed;
  Flight flight = FlyOverPlain(strike, plain);
  if (-flight.End().y < feet / 2) {  // the spin of a wedge would carry the ball up and back
    strike.backspin = 0;
    strike.speed = SpeedFor(strike, feet, plain);
    flight = FlyOverPlain(strike, plain);
  }

  const double length = std::max(-flight.End().y, 0.01);
  const int landingFrame = flight.events.front().frame;
  const auto placeOf = [&](const Flight::Moment& moment) { return from + way * (-moment.position.y / length); };
  const Vec2 landing = placeOf(*std::ranges::find(flight.path, landingFrame, &Flight::Moment::frame));
  for (auto& moment : flight.path) {
    const Vec2 at = placeOf(moment);
    const double floor = moment.frame >= landingFrame
                             ? hole.Height(at)
                             : std::lerp(hole.Height(from), hole.Height(landing), 1.0 * moment.frame / landingFrame);
    moment.position = {at.x, at.y, floor + moment.position.z};
  }
  flight.surface = ground;
  flight.isOffTheMap = !hole.IsInside(end);
  if (isHoled) {
    flight.events.pop_back();  // the ball drops instead
    Sink(flight, OnGround(hole, end));
  }
  return flight;
}

}  // namespace localserver
