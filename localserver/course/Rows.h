#pragma once
#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

namespace localserver {

// Calls `action` for every row, on all cores, and waits for the end. The workers have the caller's priority.
template <typename Action>
void ForRows(int rows, Action action) {
  std::atomic<int> next = 0;
  const auto work = [&] {
    for (int row = next++; row < rows; row = next++) action(row);
  };
  std::vector<std::jthread> helpers;
  for (int i = 1; i < std::min(rows, static_cast<int>(std::thread::hardware_concurrency())); ++i) {
    helpers.emplace_back(work);
  }
  work();
}

}  // namespace localserver
