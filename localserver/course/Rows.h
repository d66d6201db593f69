#pragma once
#include <atomic>
#include <thread>
#include <vector>

// Calls for every row, on all cores, and waits for them.
template <typename Action>
void ForRows(int rows, Action action) {
  std::atomic<int> next = 0;
  std::vector<std::jthread> workers;
  for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) {
    workers.emplace_back([&] {
      for (int row = next++; row < rows; row = next++) action(row);
    });
  }
}
