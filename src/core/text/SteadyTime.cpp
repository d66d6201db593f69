/*
 * Wraps the clock that counts through sleep in a SteadyTime.
 */
#include "core/text/SteadyTime.h"

#include "engine/object/Clock.h"

SteadyTime SteadyNow() { return SteadyTime(TimeSpan::FromSeconds(Clock::RealTimeWithSleep())); }
