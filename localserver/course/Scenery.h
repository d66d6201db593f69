#pragma once
#include <optional>
#include <vector>

#include "course/Hole.h"

struct Ray {
  Vec3 from, direction;  // of length 1

  Vec3 At(double distance) const { return from + direction * distance; }
};

struct Hit {
  double distance;
  Vec3 normal;
  const Tree* tree = nullptr;  // absent: the ground
  bool isTrunk = false;
};

// Finds what a ray meets first: the ground, which goes on beyond the map, or a tree.
class Scenery {
 public:
  explicit Scenery(const Hole& hole);
  std::optional<Hit> Trace(const Ray& ray, double reach) const;

 private:
  // Crowns are made of balls, pressed flat for a pine.
  struct Ball {
    Vec3 centre;
    double radius, flatness;
    bool isTrunk = false;
  };
  struct Standing {
    const Tree* tree;
    Vec3 centre;
    double radius;  // of the whole tree
    std::vector<Ball> balls;
  };

  static std::vector<Ball> Grow(const Tree& tree, Vec3 foot);
  void Add(Standing tree);
  const std::vector<int>* CellAt(Vec3 point) const;
  static void Test(const Standing& tree, const Ray& ray, std::optional<Hit>& nearest);

  const Hole& hole;
  std::vector<Standing> trees;
  std::vector<std::vector<int>> cells;  // which trees reach into it
  int columns = 0, rows = 0;
  double ceiling = 0;  // nothing stands higher
};
