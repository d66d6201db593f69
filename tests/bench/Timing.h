#pragma once
#include <algorithm>
#include <ctime>
#include <vector>

#include "WallTime.h"

// The CPU time of this thread, which other programs don't affect.
inline double ThreadTime() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Keeps the shortest duration in `fastest`, in seconds. Start with 0.
template <class Clock, class Action>
void TimeWith(const Clock& now, double& fastest, const Action& action) {
  const double begin = now();
  action();
  const double taken = now() - begin;
  fastest = fastest > 0 ? std::min(fastest, taken) : taken;
}
template <class Action>
void Time(double& fastest, const Action& action) {
  TimeWith(WallTime, fastest, action);
}
template <class Action>
void TimeThread(double& fastest, const Action& action) {
  TimeWith(ThreadTime, fastest, action);
}

inline double MedianOf(std::vector<double> values) {
  std::ranges::sort(values);
  return values.empty() ? 0 : values[values.size() / 2];
}
