#pragma once
#include <algorithm>
#include <chrono>
#include <ctime>
#include <vector>

// How long the fastest turn takes, in seconds: what other programs take of the machine doesn't count. 0 before the
// first.
template <class Clock, class Action>
void TimeWith(const Clock& now, double& fastest, const Action& action) {
  const double begin = now();
  action();
  const double taken = now() - begin;
  fastest = fastest > 0 ? std::min(fastest, taken) : taken;
}
template <class Action>
void Time(double& fastest, const Action& action) {
  const auto now = [] {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
  };
  TimeWith(now, fastest, action);
}
// Only what this thread works itself.
template <class Action>
void TimeThread(double& fastest, const Action& action) {
  const auto now = [] {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
  };
  TimeWith(now, fastest, action);
}

inline double MedianOf(std::vector<double> values) {
  std::ranges::sort(values);
  return values.empty() ? 0 : values[values.size() / 2];
}
