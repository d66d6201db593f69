#pragma once
#include "engine/data/Enumeration.h"

ENUM(GreenSpeed, Slow, Standard, Fast, VeryFast, Tournament, Championship, UltraSlow, SuperSlow, SuperFast, UltraFast,
     Faster)
ENUM(WindSpeed, Slow, Default, Fast, DeadCalm)

// Speed of a green if the course definitions don't set one
constexpr float DefaultSpeedOf(GreenSpeed speed) {
  constexpr float speeds[] = {7.4F, 7.85F, 9, 10, 12, 13, 2, 5, 20, 40, 11.5F};
  return speed >= GreenSpeed::Slow && speed <= GreenSpeed::Faster ? speeds[int(speed)] : 0;
}
