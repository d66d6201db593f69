#pragma once
#include "play/Shots.h"

namespace localserver {

// Chooses the next stroke of a bot with a skill from 0 to 1: towards the pin, or along the hole while the pin is out of
// reach. The error shrinks with each stroke, so that every hole ends. The same ball is always played in the same way.
Swing ChooseSwing(GameCall& call, const Round& round, double skill);

// With the shortest club that reaches the target.
Swing SwingTowards(GameCall& call, const Round& round, Vec2 target);

}  // namespace localserver
