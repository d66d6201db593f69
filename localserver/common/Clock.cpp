#include "common/Clock.h"

#include <atomic>
#include <chrono>

static std::atomic<std::int64_t> movedBy = 0;  // milliseconds

std::int64_t UtcMilliseconds() {
  using namespace std::chrono;
  return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count() + movedBy;
}

void MoveClock(std::int64_t milliseconds) { movedBy += milliseconds; }
