#pragma once
#include <memory>

#include "contests/Contests.h"

namespace localserver {

// Creates a contest from an entry of the schedule, without beginning it.
std::shared_ptr<Contest> ReadPlan(const pugi::xml_node& plan, std::int64_t begins, int number);
// Posts the results that the schedule lists for sample players in the current phase.
void PostSampleResults(World& world, const Contest& contest);

void BeginSchedule(World& world);                         // first call only: gives each new plan its first contest
void AnnounceNext(World& world, const Contest& contest);  // creates the plan's next contest, if any

}  // namespace localserver
