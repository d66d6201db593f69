#pragma once
#include <filesystem>
#include <optional>

#include "course/Hole.h"

namespace localserver {

// Targets on a range consist of concentric rings, as defined in `targets.xml`.
struct TargetHit {
  std::string target;
  int ring = -1, segment = -1;  // 0 is the innermost ring; segments count clockwise from the top of the map
  int ringsAround = 0;          // that lie further out
};

std::optional<TargetHit> FindTargetAt(const std::filesystem::path& data, const Hole& hole, Vec2 ball);

// A point within that ring; nullopt if there is no such target or ring.
std::optional<Vec2> PlaceInTarget(const std::filesystem::path& data, const Hole& hole, const std::string& id, int ring);

}  // namespace localserver
