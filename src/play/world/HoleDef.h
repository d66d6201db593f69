#pragma once
#include <cstdint>

// A hole as its own file defines it.
struct HoleDef {
  struct HoleData {
    std::int32_t par = 0;
  };
  HoleData holeData;
};
