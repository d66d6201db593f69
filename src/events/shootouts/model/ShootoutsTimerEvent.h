#pragma once
#include "engine/data/DateTime.h"

// Start or end of a round, or the end of the shootout. `time` is the server's until `ShootoutsTimerPool` converts it.
struct ShootoutsTimerEvent {
  enum class Kind { StartRound, EndRound, EndShootout };

  Kind kind = Kind::EndShootout;
  DateTime time;
  std::int32_t roundNumber = 0, roundCycle = 0;  // 0 for EndShootout
};
