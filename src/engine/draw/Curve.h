#pragma once
#include <vector>

// A value that changes over time, or along anything else: from key to key, and as the first or last beyond them.
struct Curve {
  struct Key {
    float at = 0, value = 0;
  };
  std::vector<Key> keys;  // in order
  bool smooth = true;     // slows down at every key; else straight

  float At(float place) const;
};
