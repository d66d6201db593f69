#pragma once
#include <cstdint>

// The server's clock. Whatever has a time here (a rental, a bonus, a contest) goes by it.
std::int64_t UtcMilliseconds();

// What players wait for in a match goes by this one: it stands still while the computer sleeps, and nobody can set it.
std::int64_t AwakeMilliseconds();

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
