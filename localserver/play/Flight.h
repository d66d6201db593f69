#pragma once
#include <optional>
#include <string>
#include <vector>

#include "course/Hole.h"

// How a ball leaves the club. Feet, seconds and radians, here and in all of the flight.
struct Strike {
  Vec3 from;
  double heading = 0;  // from up the map, to the right
  double speed = 0;
  double loft = 0;      // 0 rolls from the start
  double backspin = 0;  // how fast the ball's skin moves round it
  double tilt = 0;      // of the axis of that spin: to the right the ball curves to the right
};

struct Conditions {
  Vec2 wind;              // miles per hour, where it blows to
  double greenSpeed = 9;  // feet that a ball rolls from the greenkeeper's ramp
  std::optional<Vec2> cup;
  bool hasFlagstick = false;
};

inline constexpr int kFramesPerSecond = 100;
inline constexpr const char* kFlagstickSound = "-1";  // the argument of a collision with it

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
  Surface surface = Surface::Rough;  // where it lies
  bool isHoled = false;
  bool isOffTheMap = false;

  Vec3 End() const { return path.back().position; }
  std::string PathText() const;    // "X,Y,Z,FRAME" joined by "|"
  std::string EventsText() const;  // "FRAME,KIND[,ARGUMENT]" joined by "|"
};

inline Vec3 OnGround(const Hole& hole, Vec2 point) { return {point.x, point.y, hole.Height(point)}; }

// Where the ball goes: through the air, over the ground, perhaps into the cup.
Flight Fly(const Hole& hole, const Strike& strike, const Conditions& conditions);

// The speed with which such a strike comes to rest that far away, in calm air on level ground of one kind.
double SpeedFor(Strike strike, double feet, Surface ground);
double PuttSpeedFor(double feet, double greenSpeed);

// Such a strike, but ending where it was ordered to, whatever is in the way.
Flight FlyTo(const Hole& hole, Strike strike, Vec2 end, bool isHoled);
