#pragma once
#include <cstdint>

namespace localserver {

// The server's clock, for everything that has a date.
std::int64_t UtcMilliseconds();

// For timeouts in a match: this clock stops while the computer sleeps and can't be set.
std::int64_t AwakeMilliseconds();

// Moves both clocks forward, for `/control/clock`.
void MoveClock(std::int64_t milliseconds);

// Sets the time on this thread while the object exists, so that overdue events happen at the time when they were due.
class TimeOf {
 public:
  explicit TimeOf(std::int64_t utcMilliseconds);
  ~TimeOf();
  TimeOf(const TimeOf&) = delete;

 private:
  const std::int64_t before;
};

}  // namespace localserver
