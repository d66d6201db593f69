#pragma once
#include <compare>

#include "engine/data/TimeSpan.h"

// A moment on a monotonic clock that also runs while the device sleeps. Use SteadyTime for durations in a match:
// changing the device's clock doesn't affect them.
class SteadyTime {
 public:
  constexpr auto operator<=>(const SteadyTime&) const = default;
  constexpr SteadyTime operator+(TimeSpan later) const { return SteadyTime(sinceStart + later); }
  constexpr SteadyTime operator-(TimeSpan earlier) const { return SteadyTime(sinceStart - earlier); }
  constexpr TimeSpan operator-(const SteadyTime& other) const { return sinceStart - other.sinceStart; }

  constexpr SteadyTime() = default;  // long ago

 private:
  friend SteadyTime SteadyNow();
  constexpr explicit SteadyTime(TimeSpan sinceStart) : sinceStart(sinceStart) {}

  TimeSpan sinceStart{-1000 * 365 * TimeSpan::PerDay};  // since the client started
};

SteadyTime SteadyNow();
