#pragma once
#include <memory>

#include "contests/Contests.h"

// One that a table describes, and that hasn't begun.
std::shared_ptr<Contest> ReadPlan(const pugi::xml_node& plan, std::int64_t begins, int number);
// What players of the sample data have done in its phase before the world began.
void PostPast(World& world, const Contest& contest);

void BeginSchedule(World& world);                         // once: what has no contest yet gets its first
void AnnounceNext(World& world, const Contest& contest);  // the one that follows, if any
