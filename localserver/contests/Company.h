#pragma once
#include "contests/Contests.h"

// What company is going to do in the phase that has just begun, or that was going on when the server ended.
std::vector<Moment> PlanCompany(const World& world, const Contest& contest);

void LiveThrough(World& world, Contest& contest, const Moment& moment);
