#pragma once
#include <filesystem>
#include <string>

#include "play/Flight.h"
#include "world/Gear.h"

namespace localserver {

// What the client says about one stroke.
struct Swing {
  Vec3 from, aim;
  std::string clubId, region, kind, shotType;
  double power = 0, accuracy = 0;
  double spin = 0;  // from -1, less than usual, to 1
  bool hasFlagstick = false;
  std::string hole;         // number within the round, from 1; empty: the current hole
  bool isMulligan = false;  // replaces the last stroke
  // Measured by a device: miles per hour, degrees and turns per minute; negative: backward or left.
  double ballSpeed = 0, launchAngle = 0, launchHeading = 0, backspin = 0, sidespin = 0;

  bool IsMeasured() const { return ballSpeed > 0; }  // without swing meter, apparel bonuses and aids
};

struct Lie;

// Reads the enciphered parameter of a hit. Throws Violation.
Swing ReadSwing(const std::string& hex, const std::string& gameId);

// How much farther a stroke strays than one from grass: nobody hits a ball cleanly out of sand.
double ScatterFrom(Surface ground);

// How the ball leaves the club, considering club, ball, apparel, lie and random errors.
Strike StrikeOf(const Swing& swing, const std::string& ballId, const GearHelp& gear, const Lie& lie,
                const std::filesystem::path& data);

}  // namespace localserver
