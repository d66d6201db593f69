#pragma once
#include <cstdint>

class Label;
class TimerLabel;

// Shows the time left in a week of goals: `days` as text, while `clock` counts down the rest.
void ShowTimeLeftInWeek(std::int64_t utcWeekEnd, Label& days, TimerLabel& clock);
