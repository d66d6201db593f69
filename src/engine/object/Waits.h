/*
 * Conditions that a routine can wait on: KeepWaiting returns true while the wait lasts. The frame
 * and time waits fix their reference point when they are constructed, whereas Until asks its
 * condition again at each call.
 */
#pragma once
#include <cstdint>
#include <functional>
#include <utility>

#include "engine/object/Clock.h"

struct NextFrame {
  std::int64_t from = Clock::Frame();
  bool KeepWaiting() const { return Clock::Frame() == from; }
};

struct Seconds {  // of game time
  explicit Seconds(double seconds) : until(Clock::Time() + seconds) {}
  // Seconds(2) constructed at time 10 ends once Clock::Time() reaches 12.
  double until;
  bool KeepWaiting() const { return Clock::Time() < until; }
};

struct RealSeconds {
  explicit RealSeconds(double seconds) : until(Clock::RealTime() + seconds) {}
  double until;
  bool KeepWaiting() const { return Clock::RealTime() < until; }
};

// After layout and drawing: sizes are final, and the picture can be taken.
struct EndOfFrame {
  EndOfFrame();
  std::int64_t from;
  bool KeepWaiting() const;
};

struct Until {
  explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
  std::function<bool()> condition;
  bool KeepWaiting() const { return !condition(); }
};
