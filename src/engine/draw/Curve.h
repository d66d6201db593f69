#pragma once
#include <vector>

// A value interpolated between keys, over time or any other quantity. Outside the keys it stays at the first or last
// value.
struct Curve {
  struct Key {
    float at = 0, value = 0;
  };
  std::vector<Key> keys;  // in order
  bool smooth = true;     // eases in and out at every key; otherwise linear

  float At(float place) const;
};
