#pragma once
#include <cstdint>

// The server's only clock. Whatever has a time here (a shot, a rental, a bonus) goes by it.
std::int64_t UtcMilliseconds();

// Lets time pass at once: `/control/clock`.
void MoveClock(std::int64_t milliseconds);
