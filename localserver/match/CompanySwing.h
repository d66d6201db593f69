#pragma once
#include "play/Shots.h"

// How company of a skill from 0 to 1 plays the ball where it lies: towards the pin, or along the hole while that is out
// of reach. The error shrinks with each stroke, so that every hole ends. The same ball is always played in the same
// way.
Swing ChooseSwing(GameCall& call, const Round& round, double skill);

// With the shortest club that gets there from a tee.
Swing SwingTowards(GameCall& call, const Round& round, Vec2 target);
