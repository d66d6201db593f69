#pragma once
#include <algorithm>
#include <cmath>
#include <functional>
#include <string>
#include <vector>

#include "core/logging/DebugUtils.h"
#include "engine/data/Enumeration.h"

// For lists that sort by several columns. A comparison returns a number less than, equal to or greater than 0.
//   Sort(clubs, CompareMultiple<Club>({By<Club>(&Club::level), By<Club>(&Club::name)}));
namespace PanelSortHelper {
template <class T>
using Comparison = std::function<int(const T&, const T&)>;

// Compares by a member or a function of the record. NaN comes before all numbers.
template <class T, class Key>
Comparison<T> By(Key key) {
  const auto isLess = [](const auto& one, const auto& other) {
    if constexpr (std::is_floating_point_v<std::decay_t<decltype(one)>>) {
      if (std::isnan(one)) return !std::isnan(other);
    }
    return one < other;
  };
  return [key, isLess](const T& one, const T& other) {
    const auto &first = std::invoke(key, one), &second = std::invoke(key, other);
    return int(isLess(second, first)) - int(isLess(first, second));
  };
}
template <class T>
Comparison<T> InvertComparison(Comparison<T> comparison) {
  return [comparison](const T& one, const T& other) { return -comparison(one, other); };
}
// The first comparison that doesn't return 0 decides.
template <class T>
Comparison<T> CompareMultiple(std::vector<Comparison<T>> comparisons) {
  return [comparisons](const T& one, const T& other) {
    for (const auto& comparison : comparisons) {
      if (const int result = comparison(one, other)) return result;
    }
    return 0;
  };
}
template <class T>
void Sort(std::vector<T>& list, const Comparison<T>& comparison) {
  std::ranges::sort(list, [&](const T& one, const T& other) { return comparison(one, other) < 0; });
}

template <NamedEnum E>
E GetSortType(int sortId) {
  if (IsDefined(E(sortId))) return E(sortId);
  DebugUtils::LogError("Cannot find corresponding enum value for sortId : " + std::to_string(sortId));
  return E(0);
}
}  // namespace PanelSortHelper
