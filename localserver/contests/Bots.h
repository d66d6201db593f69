#pragma once
#include "contests/Contests.h"

namespace localserver {

// Plans what the bots do in the current phase, also after a restart in the middle of it.
std::vector<Moment> PlanBots(const World& world, const Contest& contest);

void ApplyMoment(World& world, Contest& contest, const Moment& moment);

}  // namespace localserver
