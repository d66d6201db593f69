#pragma once
#include "engine/data/DateTime.h"

// When something of a shootout begins or ends, by the server's clock.
struct ShootoutsTimerEvent {
  enum class Kind { StartRound, EndRound, EndShootout };

  Kind kind = Kind::EndShootout;
  DateTime time;
  std::int32_t roundNumber = 0, roundCycle = 0;  // of a round
};
