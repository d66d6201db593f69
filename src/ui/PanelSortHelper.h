#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/logging/DebugUtils.h"
#include "engine/data/Enumeration.h"

// For lists that sort by several columns. A comparison answers less than, equal to or more than 0.
namespace PanelSortHelper {
template <class T>
using Comparison = std::function<int(const T&, const T&)>;

template <class T>
Comparison<T> InvertComparison(Comparison<T> comparison) {
  return [comparison](const T& one, const T& other) { return -comparison(one, other); };
}
// The first that tells the two apart counts.
template <class T>
Comparison<T> CompareMultiple(std::vector<Comparison<T>> comparisons) {
  return [comparisons](const T& one, const T& other) {
    for (const auto& comparison : comparisons) {
      if (const int result = comparison(one, other)) return result;
    }
    return 0;
  };
}
template <NamedEnum E>
E GetSortType(int sortId) {
  if (IsDefined(E(sortId))) return E(sortId);
  DebugUtils::LogError("Cannot find corresponding enum value for sortId : " + std::to_string(sortId));
  return E(0);
}
}  // namespace PanelSortHelper
