#pragma once
#include <cstdint>

// All time of the client comes from here. Tests set it by hand.
namespace Clock {
extern std::int64_t frame;  // moved by Advance alone
inline std::int64_t Frame() { return frame; }
double Time();          // game seconds, scaled
double DeltaTime();     // of this frame, scaled; a frame counts at most 1/3 s
double UnscaledTime();  // the same, unscaled
double UnscaledDeltaTime();
double TimeScale();
void SetTimeScale(double scale);  // 0 included

double RealTime();        // seconds since the start, never stopped, for deadlines
double AwakeTime();       // the same, but counts the machine's sleep too
std::int64_t UtcTicks();  // 100 ns since 0001-01-01
std::int64_t LocalTicks();

void SetCaptureFrameRate(int framesPerSecond);  // each frame then counts the same, for recordings; 0: as it took

int TargetFrameRate();
void SetTargetFrameRate(int framesPerSecond);

// The frame moves the clock; in tests real time and UTC move with it, from the moment given.
void Advance(double seconds);
void SetByHand(std::int64_t utcTicks);
void Reset();
}  // namespace Clock
