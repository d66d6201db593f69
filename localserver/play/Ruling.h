#pragma once
#include "play/Round.h"

namespace localserver {

// What the rules say about a ball that has come to rest.
struct Ruling {
  const char* action = "Normal";  // or "Drop" at the bank, or "Rehit" from where it was played
  Lie next;
  bool isMoved = false;  // the next stroke isn't played from where the ball stopped
  bool isLost = false;   // in the water, or beyond the map
  int penalty = 0;
};

Ruling RuleOn(const Hole& hole, const Flight& flight, const Lie& played, Vec2 pin);
Lie LieAt(const Hole& hole, Vec2 point);

}  // namespace localserver
