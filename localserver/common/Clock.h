#pragma once
#include <cstdint>

// The server's only clock. Whatever has a time here (a shot, a rental, a bonus) goes by it.
std::int64_t UtcMilliseconds();

// Lets time pass at once: `/control/clock`.
void MoveClock(std::int64_t milliseconds);

// While it lives, it is that time on this thread, so that what was due earlier happens at its own time.
class TimeOf {
 public:
  explicit TimeOf(std::int64_t utcMilliseconds);
  ~TimeOf();
  TimeOf(const TimeOf&) = delete;

 private:
  const std::int64_t before;
};
