#include "common/Clock.h"

#include <atomic>
#include <chrono>
#include <utility>

namespace localserver {

static std::atomic<std::int64_t> movedBy = 0;  // milliseconds
static thread_local std::int64_t made = 0;     // set by TimeOf; 0: use the real time

std::int64_t UtcMilliseconds() {
  using namespace std::chrono;
  if (made) return made;
  return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count() + movedBy;
}

std::int64_t AwakeMilliseconds() {
  using namespace std::chrono;
  return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count() + movedBy;
}

void MoveClock(std::int64_t milliseconds) { movedBy += milliseconds; }

TimeOf::TimeOf(std::int64_t utcMilliseconds) : before(std::exchange(made, utcMilliseconds)) {}
TimeOf::~TimeOf() { made = before; }

}  // namespace localserver
