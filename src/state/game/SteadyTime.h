#pragma once
#include "engine/data/DateTime.h"

// Now, as the clocks of shots count it: only forward, and through the device's sleep. Whoever corrects the device's
// clock in a match neither gains nor loses time by it.
DateTime SteadyNow();
