#pragma once
#include <string>
#include <vector>

#include "course/Hole.h"

// How a ball leaves the club.
struct Strike {
  Vec3 from;
  double heading = 0;   // radians from up the map, to the right
  double carry = 0;     // feet it would fly over flat ground; a putt's feet of roll
  double loft = 0;      // radians; 0 rolls from the start
  double backspin = 0;  // from -1 (runs on) to 1 (stops, comes back)
  Vec2 wind;            // miles per hour, where it blows to
};

struct Moment {
  Vec3 position;
  int frame;
};

inline constexpr int kFramesPerSecond = 100;

struct Flight {
  std::vector<Moment> path;
  std::string events;  // "FRAME,KIND[,ARGUMENT]" joined by "|"
  Vec3 end;
  Surface surface = Surface::Rough;  // where it lies
  bool isHoled = false;
  bool isOut = false;  // left the map
  Vec3 lastDry;        // where it was before it went into water
};

// Where the ball goes: through the air, over the ground, perhaps into the cup at the pin.
Flight Fly(const Hole& hole, const Strike& strike, Vec2 pin, double greenSpeed);
