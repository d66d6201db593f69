#pragma once
#include "engine/object/Clock.h"

// For how long a transfer that failed is tried again by itself. One that got lost goes out again at once; where no
// connection was found, the next one is looked for a little later each time, so that a short interruption passes
// unnoticed.
struct Retries {
  int mostAtOnce = 3;
  double seconds = 3;

  int tries = 0;
  double begin = 0, next = 0;  // real times

  void CountTry() {
    if (tries++ == 0) begin = Clock::RealTime();
  }
  bool IsTime() const { return Clock::RealTime() >= next; }

  // After a try that failed: whether there is another one, which begins at `next`.
  bool IsAnotherDue(bool foundNoConnection) {
    const double now = Clock::RealTime();
    if (now - begin >= seconds || (!foundNoConnection && tries > mostAtOnce)) return false;
    next = foundNoConnection ? now + 0.5 * tries : 0;
    return true;
  }
};
