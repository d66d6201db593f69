/*
 * Finds the two keys around a place and blends their values.
 */
#include "engine/draw/Curve.h"

float Curve::At(float place) const {
  if (keys.empty()) return 0;
  // The key found lies strictly after the place, so the division below never gets zero, even with
  // duplicate keys.
  const auto after = std::ranges::upper_bound(keys, place, {}, &Key::at);
  if (after == keys.begin()) return keys.front().value;
  if (after == keys.end()) return keys.back().value;
  const Key& before = *std::prev(after);
  float share = (place - before.at) / (after->at - before.at);
  if (smooth) share = share * share * (3 - 2 * share);
  return before.value + (after->value - before.value) * share;
}
