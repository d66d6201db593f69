/*
 * Simulates one stroke in steps of a hundredth of a second. The constructor of Ball sets the
 * starting speed, then Run calls Soar or Roll once a frame until the ball is holed, rests, leaves
 * the map or runs out of time. Land turns flight into rolling, and nothing turns it back. A Ball
 * serves for one Run, which moves the result out, and it refers to the hole and the strike, so
 * both must outlive it.
 */
#include "course/Flight.h"

#include "course/Noise.h"

namespace {

constexpr double kGravity = 32.2;  // feet and seconds, here and below
constexpr double kDrag = 0.12;
constexpr double kStep = 1.0 / kFramesPerSecond;
constexpr int kLongest = 40 * kFramesPerSecond;
constexpr int kFramesPerMoment = 6;
constexpr double kCupRadius = 0.24;
constexpr double kCupSpeed = 6.5;  // what is faster runs over it

struct Ground {
  double bounce, grip, friction;  // of the speed into the ground and along it; feet per second squared
};

Ground GroundOf(Surface surface, double greenSpeed) {
  switch (surface) {
    case Surface::Green: return {0.30, 0.62, 18 / greenSpeed};
    case Surface::Fringe: return {0.30, 0.60, 4};
    case Surface::Fairway:
    case Surface::Tee: return {0.30, 0.58, 9};
    case Surface::Rough: return {0.22, 0.50, 20};
    case Surface::DeepRough: return {0.12, 0.32, 36};
    case Surface::Sand: return {0.05, 0.20, 60};
    case Surface::Path:
    case Surface::Rock: return {0.62, 0.85, 5};
    case Surface::Weeds:
    case Surface::Fescue:
    case Surface::OutOfBounds: return {0.10, 0.28, 42};
    case Surface::Dune: return {0.08, 0.26, 45};
    case Surface::Water: break;
  }
  // Land and Roll end the ball on water before they ask for its ground, so this counts only for a
  // ball that is rolled from there.
  return {0, 0, 100};
}

class Ball {
 public:
  Ball(const Hole& hole, const Strike& strike, Vec2 pin, double greenSpeed)
      : hole(hole), strike(strike), pin(pin), greenSpeed(greenSpeed), position(strike.from) {
    // Up the map is negative y: heading 0 gives (0, -1), a quarter turn to the right (1, 0).
    const Vec2 ahead{std::sin(strike.heading), -std::cos(strike.heading)};
    position.z = std::max(position.z, hole.Height(Flat()));
    // Only Roll updates this, so a ball that flies straight into water keeps the place it was
    // struck from.
    flight.lastDry = strike.from;
    if (strike.loft > 0) {
      // The time in which a ball without drag would fly `carry` feet at this loft. The speed then
      // makes up for the drag along the ground. A carry of 300 feet at 0.4 radians hangs 2.8
      // seconds and starts at 126 feet per second forward and 45 up. The lower limit of 0.01
      // avoids dividing zero by zero for no carry.
      const double hang = std::sqrt(2 * strike.carry * std::tan(strike.loft) / kGravity);
      const double speed = strike.carry * kDrag / (1 - std::exp(-kDrag * std::max(hang, 0.01)));
      velocity = {ahead.x * speed, ahead.y * speed, kGravity * hang / 2};
      isRolling = false;
    } else {
      const Surface surface = hole.SurfaceAt({position.x, position.y});
      // The speed that friction uses up over the given feet: at green speed 10 friction is 1.8, so
      // a putt of 20 feet starts at 8.5 feet per second.
      const double speed = std::sqrt(2 * GroundOf(surface, greenSpeed).friction * strike.carry);
      velocity = {ahead.x * speed, ahead.y * speed, 0};
      Report("rollstart");
    }
  }

  Flight Run() {
    Mark();
    while (frame < kLongest && !isDone) {
      ++frame;
      isRolling ? Roll() : Soar();
      if (frame % kFramesPerMoment == 0 || isDone) Mark();
    }
    if (isRolling) Report(flight.isHoled ? "cupstop" : "rollstop");
    Report("Complete");
    flight.end = position;
    return std::move(flight);
  }

 private:
  Vec2 Flat() const { return {position.x, position.y}; }

  void Mark() {
    // A bounce may fall on a frame that Run marks too; the path gets one moment for it.
    if (flight.path.empty() || flight.path.back().frame != frame) flight.path.push_back({position, frame});
  }

  void Report(const std::string& event) {
    flight.events += (flight.events.empty() ? "" : "|") + std::to_string(frame) + "," + event;
  }

  void Soar() {
    // Drag slows only the movement along the ground. The constructor's hang time relies on that.
    velocity = velocity + Vec3{(strike.wind.x * 0.2 - velocity.x * kDrag) * kStep,
                               (strike.wind.y * 0.2 - velocity.y * kDrag) * kStep, -kGravity * kStep};
    position = position + velocity * kStep;
    PassTrees();
    if (position.z <= hole.Height(Flat())) Land();
  }

  // Most balls find a way through the leaves; a trunk or a branch takes nearly all speed.
  void PassTrees() {
    for (std::size_t i = 0; i < hole.trees.size(); ++i) {
      const Tree& tree = hole.trees[i];
      const double up = (position.z - hole.Height(tree.position)) / tree.height, out = Length(Flat() - tree.position);
      const bool isWood = out < 1.2 && up < 1;
      // `lastTree` gives a crown one chance, in the first frame within its radius, instead of a
      // new one each frame the ball stays there.
      const bool isBranch = out < tree.radius * 0.7 && up > 0.35 && up < 0.9 && lastTree != i &&
                            Hash(static_cast<int>(i), frame, 3) < 0.4;
      if (out < tree.radius) lastTree = i;
      if (!isWood && !isBranch) continue;
      const Vec2 away = Unit(Flat() - tree.position) * (isWood ? 6 : 2);
      velocity = {velocity.x * 0.1 + away.x, velocity.y * 0.1 + away.y, velocity.z * 0.2};
      Mark();
      Report("collision,1");
      return;
    }
  }

  void Land() {
    const Surface surface = hole.SurfaceAt(Flat());
    position.z = hole.Height(Flat());
    Mark();
    if (!hole.IsInside(Flat())) return Leave();
    Report("bounce," + std::string(SurfaceId(surface)));
    if (surface == Surface::Water) return Rest(surface);
    const Ground ground = GroundOf(surface, greenSpeed);
    const Vec3 normal = hole.Normal(Flat());
    const double into = Dot(velocity, normal);
    // Backspin works on the first bounce alone. On a fairway, full backspin at a loft of 0.8
    // lowers the grip from 0.58 to 0.18; a result below zero sends the ball back.
    const double grip = ground.grip - (bounces++ == 0 ? 0.5 * strike.backspin * strike.loft : 0);
    velocity = (velocity - normal * into) * grip - normal * (into * ground.bounce);
    // A ball that hits the green at 10 feet per second leaves it at 3 and flies on. The next
    // bounce gives 0.9, and it rolls.
    if (Dot(velocity, normal) > 2.5) return;
    velocity.z = 0;
    isRolling = true;
    Report("rollstart");
  }

  void Roll() {
    const Surface surface = hole.SurfaceAt(Flat());
    if (!hole.IsInside(Flat())) return Leave();
    if (surface == Surface::Water) return Rest(surface);
    flight.lastDry = position;
    const Vec3 normal = hole.Normal(Flat());
    const Vec2 speed{velocity.x, velocity.y}, downhill = Vec2{normal.x, normal.y} * kGravity * 0.7;
    const double friction = GroundOf(surface, greenSpeed).friction;
    // The ball rests when friction would stop it within one and a half frames and the slope can't
    // overcome friction. Without the second condition a slow ball would stick to a steep bank.
    if (Length(speed) < friction * kStep * 1.5 && Length(downhill) < friction) return Rest(surface);
    const Vec2 next = speed + (downhill - Unit(speed) * friction) * kStep;
    velocity = {next.x, next.y, 0};
    position = position + velocity * kStep;
    position.z = hole.Height(Flat());
    // Below the cup speed a step is at most 0.065 feet, so the ball can't jump across the cup
    // between two frames.
    if (Length(Flat() - pin) < kCupRadius && Length(next) < kCupSpeed) Drop();
  }

  void Drop() {
    position = {pin.x, pin.y, hole.Height(pin)};
    Report("cupstart");
    flight.isHoled = isDone = true;
    flight.surface = Surface::Green;
  }

  void Leave() { flight.isOut = isDone = true; }

  void Rest(Surface surface) {
    flight.surface = surface;
    isDone = true;
  }

  const Hole& hole;
  const Strike& strike;
  const Vec2 pin;
  const double greenSpeed;
  Vec3 position, velocity;
  bool isRolling = true, isDone = false;
  int frame = 0, bounces = 0;
  std::size_t lastTree = static_cast<std::size_t>(-1);
  Flight flight;
};

}  // namespace

Flight Fly(const Hole& hole, const Strike& strike, Vec2 pin, double greenSpeed) {
  return Ball(hole, strike, pin, greenSpeed).Run();
}
