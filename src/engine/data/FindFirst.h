#pragma once
#include <algorithm>
#include <ranges>

// Returns a pointer to the first match, or null. The pointer is valid until the list changes.
//   FindFirst(greens, &Green::name, "Easy")
//   FindFirst(greens, [](const Green& green) { return green.speed > 10; })
template <std::ranges::range Records, class Member, class Value>
auto* FindFirst(Records& records, const Member& member, const Value& value) {
  const auto found = std::ranges::find(records, value, member);
  return found == records.end() ? nullptr : &*found;
}
template <std::ranges::range Records, class Condition>
auto* FindFirst(Records& records, const Condition& fits) {
  const auto found = std::ranges::find_if(records, fits);
  return found == records.end() ? nullptr : &*found;
}
