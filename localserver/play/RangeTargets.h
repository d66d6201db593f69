#pragma once
#include <filesystem>
#include <optional>

#include "course/Hole.h"

// Targets on a range are circles within each other, as `targets.xml` has them for clients too.
struct TargetHit {
  std::string target;
  int ring = -1, segment = -1;  // from the middle; clockwise from up the map
  int ringsAround = 0;          // that lie further out
};

std::optional<TargetHit> FindTargetAt(const std::filesystem::path& data, const Hole& hole, Vec2 ball);

// Within that ring, or none when there is no such target or ring.
std::optional<Vec2> PlaceInTarget(const std::filesystem::path& data, const Hole& hole, const std::string& id, int ring);
