#pragma once
#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

// A hole as its own file defines it.
struct HoleDef {
  struct HoleData {
    std::int32_t par = 0;
  };
  struct CollisionResponse {
    std::int32_t id = 0;  // as the ball's way names it
    std::string audio;    // empty: silent
  };

  HoleData holeData;
  std::vector<CollisionResponse> collisionResponses;

  const CollisionResponse* FindCollisionResponse(std::int32_t id) const {
    const auto found = std::ranges::find(collisionResponses, id, &CollisionResponse::id);
    return found == collisionResponses.end() ? nullptr : &*found;
  }
};
