#pragma once
#include <cstdint>

class Label;
class TimerLabel;

// How long a week of goals still lasts: the whole days are written out, and the clock counts down the rest.
void ShowTimeLeftInWeek(std::int64_t utcWeekEnd, Label& days, TimerLabel& clock);
