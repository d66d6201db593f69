#pragma once
#include <optional>
#include <string>
#include <vector>

#include "course/Hole.h"

namespace localserver {

// How a ball leaves the club. Feet, seconds and radians, here and in all of the flight.
struct Strike {
  Vec3 from;
  double heading = 0;  // clockwise from the top of the map
  double speed = 0;
  double loft = 0;      // 0 rolls from the start
  double backspin = 0;  // speed of the ball's surface around its centre
  double tilt = 0;      // of the spin axis; a positive tilt curves the ball to the right
};

struct Conditions {
  Vec2 wind;              // miles per hour, where it blows to
  double greenSpeed = 9;  // feet that a ball rolls from the greenkeeper's ramp
  std::optional<Vec2> cup;
  bool hasFlagstick = false;
};

inline constexpr int kFramesPerSecond = 100;
inline constexpr const char* kFlagstickSound = "-1";  // argument of a "collision" event with the flagstick

struct Flight {
  struct Moment {
    Vec3 position;
    int frame;
  };
  struct Event {
    int frame;
    std::string kind, argument;
  };
  std::vector<Moment> path;
  std::vector<Event> events;
  Surface surface = Surface::Rough;  // where the ball lies
  bool isHoled = false;
  bool isOffTheMap = false;

  Vec3 End() const { return path.back().position; }
  std::string PathText() const;    // "X,Y,Z,FRAME" joined by "|"
  std::string EventsText() const;  // "FRAME,KIND[,ARGUMENT]" joined by "|"
};

inline Vec3 OnGround(const Hole& hole, Vec2 point) { return {point.x, point.y, hole.Height(point)}; }

// Where the ball goes: through the air, over the ground, perhaps into the cup.
Flight Fly(const Hole& hole, const Strike& strike, const Conditions& conditions);

// The speed at which the ball stops after that distance, in calm air on level ground of one surface.
double SpeedFor(Strike strike, double feet, Surface ground);
double PuttSpeedFor(double feet, double greenSpeed);

// A flight with the same start that ends at the given point, ignoring obstacles.
Flight FlyTo(const Hole& hole, Strike strike, Vec2 end, bool isHoled);

}  // namespace localserver
