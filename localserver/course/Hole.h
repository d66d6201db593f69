#pragma once
#include <cstdint>
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "course/Surface.h"
#include "course/Vector.h"

// A round patch with a wavy edge.
struct Patch {
  Surface surface{};
  Vec2 centre;
  Vec2 radius;
  double turn = 0;  // radians
  std::uint32_t seed = 0;

  double DistanceOutside(Vec2 point) const;  // feet to the edge, negative inside
};

struct Tee {
  std::string id, name, color;
  Vec2 position;
};

struct Pin {
  std::string id;
  Vec2 position;
};

struct Tree {
  Vec2 position;
  double height = 0, radius = 0;
  bool isPine = false;
};

// A hole of a course: its plan from the sample data and the ground that follows from it.
class Hole {
 public:
  explicit Hole(const pugi::xml_node& plan);

  int number = 0, par = 0, handicap = 0;
  Vec2 size;               // the ground runs from 0,0 to here
  std::vector<Vec2> line;  // from the last tee to the green's centre
  std::vector<Tee> tees;
  std::vector<Pin> pins;
  std::vector<Tree> trees;
  Patch green;
  double sunHeading = 0;  // degrees, as the map is seen
  double highest = 0;     // of the ground

  double Height(Vec2 point) const;
  Vec3 Normal(Vec2 point) const;
  Surface SurfaceAt(Vec2 point) const;
  double DistanceOutside(Surface surface, Vec2 point) const;  // of the nearest such patch
  double DistanceFromFairway(Vec2 point) const;               // feet outside its edge, negative inside
  double DistanceFromRough(Vec2 point) const;                 // what is kept short around everything that is played
  bool IsInside(Vec2 point) const;

 private:
  void ReadTees(const pugi::xml_node& plan);
  void PlantTrees(const pugi::xml_node& grove);
  double ShapedHeight(Vec2 point) const;
  void LayGround();

  struct Hill {
    Vec2 centre;
    double radius, height;
  };

  std::vector<Patch> patches;  // tees, sand, water
  std::vector<Hill> hills;
  double fairwayFrom = 0, fairwayTo = 0, fairwayWidth = 0;  // feet along the line
  double relief = 0, dunes = 0, tilt = 0;                   // feet; of the green, feet for each
  std::uint32_t seed = 0;
  std::vector<float> heights;  // of a grid
  int columns = 0, rows = 0;
};

// How far along a line the nearest point lies, and how far away it is; to the right counts as positive.
struct LinePoint {
  double along, aside;
};
LinePoint Project(const std::vector<Vec2>& line, Vec2 point);
Vec2 PointAlong(const std::vector<Vec2>& line, double along);  // goes on straight beyond the ends
double LengthOf(const std::vector<Vec2>& line);
