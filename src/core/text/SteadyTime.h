#pragma once
#include "engine/data/DateTime.h"

// Now, as whatever lasts a number of seconds counts it: only forward, and through the device's sleep. Whoever corrects
// the device's clock in a match neither gains nor loses time by it.
DateTime SteadyNow();
