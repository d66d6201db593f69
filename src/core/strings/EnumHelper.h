#pragma once
#include <algorithm>
#include <vector>

#include "engine/data/Enumeration.h"

namespace EnumHelper {
constexpr bool TestMatch(int value, int mask, int result) { return (value & mask) == result; }
constexpr bool TestAll(int value, int flags) { return (value & flags) == flags; }
constexpr bool TestAny(int value, int flags) { return (value & flags) != 0; }
constexpr bool TestNone(int value, int flags) { return (value & flags) == 0; }

template <NamedEnum E>
std::vector<E> GetValues() {  // sorted by value
  std::vector<E> values = AllOf<E>();
  std::sort(values.begin(), values.end(), [](E a, E b) { return unsigned(a) < unsigned(b); });
  return values;
}
template <NamedEnum E>
int ToIndex(E value) {  // -1: no member
  const auto values = GetValues<E>();
  const auto found = std::find(values.begin(), values.end(), value);
  return found == values.end() ? -1 : int(found - values.begin());
}
template <NamedEnum E>
E FromIndex(int index) {
  return GetValues<E>().at(std::size_t(index));
}
// Both functions wrap around.
template <NamedEnum E>
E NextValue(E value) {
  return FromIndex<E>((ToIndex(value) + 1) % int(GetValues<E>().size()));
}
template <NamedEnum E>
E PrevValue(E value) {
  const int index = ToIndex(value) - 1;
  return FromIndex<E>(index < 0 ? int(GetValues<E>().size()) - 1 : index);
}
}  // namespace EnumHelper
