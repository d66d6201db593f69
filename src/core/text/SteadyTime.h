#pragma once
#include <compare>

#include "engine/data/TimeSpan.h"

// A moment by a clock of its own, which only goes forward, and on through the device's sleep: for whatever lasts a
// number of seconds. Whoever corrects the device's clock in a match neither gains nor loses time by it.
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

  TimeSpan sinceStart{-1000 * 365 * TimeSpan::PerDay};  // of the client
};

SteadyTime SteadyNow();
