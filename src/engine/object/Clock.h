#pragma once
#include <cstdint>

// All time of the client comes from here. Tests set it by hand.
namespace Clock {
extern std::int64_t frame;  // changed only by `Advance`
inline std::int64_t Frame() { return frame; }
double Time();          // game seconds, scaled
double DeltaTime();     // of this frame, scaled; a frame counts at most 1/3 s
double UnscaledTime();  // the same, unscaled
double UnscaledDeltaTime();
double TimeScale();
void SetTimeScale(double scale);  // 0 stops game time

double RealTime();           // seconds since the start, without the machine's sleep; for deadlines
double RealTimeWithSleep();  // the same, but counts the machine's sleep too
std::int64_t UtcTicks();     // in units of 100 ns since 0001-01-01
std::int64_t LocalTicks();

void SetCaptureFrameRate(int framesPerSecond);  // gives all frames the same length, for recordings; 0: off

int TargetFrameRate();
void SetTargetFrameRate(int framesPerSecond);

// Called once per frame. After `SetByHand`, for tests, real time and UTC advance only with it.
void Advance(double seconds);
void SetByHand(std::int64_t utcTicks);
void Sleep(double seconds);  // after `SetByHand`: as if the machine had slept
void Reset();
}  // namespace Clock
