#pragma once
#include <cstdint>
#include <optional>
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "course/Line.h"

namespace localserver {

enum class Landscape : std::uint8_t { Parkland, Links };
enum class Species : std::uint8_t { Oak, Birch, Spruce, Pine, Bush, Gorse, Boulder, Stake, Flag, Lighthouse };

// An oval, bent and frayed so that no two are alike.
struct Patch {
  Vec2 centre;
  Vec2 radius;        // across and along
  Vec2 ahead{0, -1};  // where its length points
  double fray = 1;
  std::uint32_t seed = 0;

  double DistanceOutside(Vec2 point) const;  // feet to the edge, negative inside
};

struct Tee {
  std::string id, name, color;
  Vec2 position;
  bool isFloating = false;  // on a deck above the ground
  bool isOnGreen = false;   // a place to putt from, without a ground of its own
};
// Converts the name of a tee's colour to the digits that the client needs: "blue" to "1B6FA3".
std::string TeeColorCode(const std::string& name);

struct Pin {
  std::string id;
  Vec2 position;
};

struct RangeTarget {
  std::string id, color, shape;
  Vec2 position;
};

struct Tree {
  Vec2 position;
  double height = 0, radius = 0;
  Species species = Species::Oak;

  double CrownAt(double share) const;  // its radius at a share of the height
};

// What the sample data says about a hole. README.md in this folder explains its elements.
struct Plan {
  explicit Plan(const pugi::xml_node& node);

  struct Fairway {
    double from, to, width;
  };
  struct Sea {
    Vec2 shore, outward;
  };

  int number = 0, par = 0, handicap = 0;
  Landscape landscape = Landscape::Parkland;
  Vec2 size;                    // the map runs from 0,0 to here
  std::vector<Vec2> line;       // from the last tee to the green's centre
  double length = 0;            // of the line
  std::vector<double> profile;  // heights of the line, at even steps
  std::vector<Tee> tees;
  std::vector<Pin> pins;
  std::vector<RangeTarget> targets;
  std::vector<Fairway> fairways;
  Patch green;
  double tilt = 0;  // of the green towards the player, in feet per foot
  std::vector<Patch> bunkers, ponds, wastes, rocks;
  std::optional<Sea> sea;
  std::vector<Tree> landmarks;  // single trees and buildings
  double pathAside = 0;         // 0: no path
  double woodsAside = 0;        // where the woods begin
  double autumn = 0;            // the share of leafy trees that have turned
  double clouds = 0;            // from -1 for a clear sky to 1
  double sunHeading = 0;        // degrees; the direction of the light
  std::uint32_t seed = 0;
};

double CrownRadius(Species species);  // per foot of height

}  // namespace localserver
