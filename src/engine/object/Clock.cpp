/*
 * Keeps frame time and real time in one shared state. Advance moves the frame clocks, so their
 * values stay fixed between two calls, while real time and UTC are read from the system on each
 * query. Once SetByHand has filled utcByHand, those queries use the manual counters instead, until
 * Reset.
 */
#include "engine/object/Clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <optional>

namespace {
constexpr std::int64_t ticksASecond = 10'000'000;
constexpr std::int64_t unixEpoch = 621'355'968'000'000'000;  // 1970-01-01 in ticks
constexpr double longestFrame = 1 / 3.0;
constexpr int usualFrameRate = 60;

struct State {
  double time = 0, deltaTime = 0, unscaledTime = 0, unscaledDeltaTime = 0, scale = 1;
  int targetFrameRate = usualFrameRate, captureFrameRate = 0;
  // While set, the manual clocks are in use. Holds the UTC ticks at which RealTimeWithSleep would
  // be 0, not the current time.
  std::optional<std::int64_t> utcByHand;
  double realByHand = 0, sleptByHand = 0;
} state;

double Read(clockid_t clock) {
  timespec now;
  clock_gettime(clock, &now);
  return double(now.tv_sec) + double(now.tv_nsec) * 1e-9;
}
const double startReal = Read(CLOCK_MONOTONIC), startAwake = Read(CLOCK_BOOTTIME);
}  // namespace

namespace Clock {
std::int64_t frame = 0;
double Time() { return state.time; }
double DeltaTime() { return state.deltaTime; }
double UnscaledTime() { return state.unscaledTime; }
double UnscaledDeltaTime() { return state.unscaledDeltaTime; }
double TimeScale() { return state.scale; }
void SetTimeScale(double scale) { state.scale = std::max(0.0, scale); }
int TargetFrameRate() { return state.targetFrameRate; }
void SetTargetFrameRate(int framesPerSecond) {
  state.targetFrameRate = framesPerSecond > 0 ? framesPerSecond : usualFrameRate;
}

double RealTime() { return state.utcByHand ? state.realByHand : Read(CLOCK_MONOTONIC) - startReal; }
double RealTimeWithSleep() {
  return state.utcByHand ? state.realByHand + state.sleptByHand : Read(CLOCK_BOOTTIME) - startAwake;
}

std::int64_t UtcTicks() {
  if (state.utcByHand) return *state.utcByHand + std::int64_t(RealTimeWithSleep() * ticksASecond);
  timespec now;
  clock_gettime(CLOCK_REALTIME, &now);
  return unixEpoch + std::int64_t(now.tv_sec) * ticksASecond + now.tv_nsec / 100;
}
std::int64_t LocalTicks() {
  const std::int64_t utc = UtcTicks();
  // Whole seconds are enough, since they only select the UTC offset in force; the fraction stays
  // in utc.
  const std::time_t seconds = (utc - unixEpoch) / ticksASecond;
  std::tm local{};
  localtime_r(&seconds, &local);
  return utc + std::int64_t(local.tm_gmtoff) * ticksASecond;
}

void SetCaptureFrameRate(int framesPerSecond) { state.captureFrameRate = framesPerSecond; }

void Advance(double seconds) {
  if (state.utcByHand) state.realByHand += seconds;
  // A capture rate replaces the measured length, while realByHand above still gets it in full. At
  // scale 0.5, Advance(0.5) counts 1/3 s unscaled and 1/6 s scaled; with a capture rate of 30 it
  // counts 1/30 s unscaled.
  const double counted =
      state.captureFrameRate > 0 ? 1.0 / state.captureFrameRate : std::clamp(seconds, 0.0, longestFrame);
  ++frame;
  state.unscaledDeltaTime = counted;
  state.unscaledTime += counted;
  state.deltaTime = counted * state.scale;
  state.time += state.deltaTime;
}
void SetByHand(std::int64_t utcTicks) {
  const double real = RealTime();  // continues from the current value, so that existing deadlines stay valid
  // Subtracts what UtcTicks will add again: with 5 s of real time and no sleep, the base is
  // utcTicks - 50,000,000.
  state.utcByHand = utcTicks - std::int64_t((real + state.sleptByHand) * ticksASecond);
  state.realByHand = real;
}
void Sleep(double seconds) { state.sleptByHand += seconds; }
void Reset() {
  // This also returns to the system clocks. startReal stays, so RealTime again counts from the
  // program's start.
  state = {};
  frame = 0;
}
}  // namespace Clock
