#pragma once
#include <algorithm>
#include <cstddef>

// Compares two lists whose order counts. Calls `both` with the indices of common items, `gone` for items that are only
// in `before`, and `isNew` for items that are only in `after`.
template <class Same, class Gone, class New, class Both>
void FindDifferences(std::size_t before, std::size_t after, const Same& same, const Gone& gone, const New& isNew,
                     const Both& both) {
  constexpr std::size_t reach = 32;  // how far to look ahead for the next common item
  std::size_t i = 0, j = 0;
  while (i < before && j < after) {
    if (same(i, j)) {
      both(i++, j++);
      continue;
    }
    std::size_t skippedBefore = 1, skippedAfter = 1;  // treat both as changed, unless one is found further on
    for (std::size_t ahead = 1; ahead < reach; ++ahead) {
      if (j + ahead < after && same(i, j + ahead)) {
        skippedBefore = 0;
        skippedAfter = ahead;
        break;
      }
      if (i + ahead < before && same(i + ahead, j)) {
        skippedBefore = ahead;
        skippedAfter = 0;
        break;
      }
    }
    while (skippedBefore-- > 0) gone(i++);
    while (skippedAfter-- > 0) isNew(j++);
  }
  while (i < before) gone(i++);
  while (j < after) isNew(j++);
}
template <class Same, class Gone, class New>
void FindDifferences(std::size_t before, std::size_t after, const Same& same, const Gone& gone, const New& isNew) {
  FindDifferences(before, after, same, gone, isNew, [](std::size_t, std::size_t) {});
}
