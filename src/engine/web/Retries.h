#pragma once
#include "engine/object/Clock.h"

// Decides whether a failed transfer is repeated. A lost request is repeated at once. Without a connection the pause
// grows with each try, so that a short interruption passes unnoticed.
struct Retries {
  int mostAtOnce = 3;
  double seconds = 3;

  int tries = 0;
  double begin = 0, next = 0;  // real times

  void CountTry() {
    if (tries++ == 0) begin = Clock::RealTime();
  }
  bool IsTime() const { return Clock::RealTime() >= next; }

  // Call after a failed try. Returns whether to try again, at `next`.
  bool IsAnotherDue(bool foundNoConnection) {
    const double now = Clock::RealTime();
    if (now - begin >= seconds || (!foundNoConnection && tries > mostAtOnce)) return false;
    next = foundNoConnection ? now + 0.5 * tries : 0;
    return true;
  }
};
