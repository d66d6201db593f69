#pragma once
#include <chrono>

// Real seconds, to limit waits for a server and to measure: in tests the game's clock advances only with the frames.
inline double WallTime() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
