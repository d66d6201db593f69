#pragma once
#include <algorithm>
#include <cstddef>

// Compares two lists whose order counts. What both have, one after the other, is the same; the rest is reported, by its
// place: as gone from `before`, or as new in `after`. `both` hears of what is the same.
template <class Same, class Gone, class New, class Both>
void FindDifferences(std::size_t before, std::size_t after, const Same& same, const Gone& gone, const New& isNew,
                     const Both& both) {
  constexpr std::size_t reach = 32;  // that it looks ahead for the next thing that both have
  std::size_t i = 0, j = 0;
  while (i < before && j < after) {
    if (same(i, j)) {
      both(i++, j++);
      continue;
    }
    std::size_t skippedBefore = 1, skippedAfter = 1;  // both were changed, unless one of them comes later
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
