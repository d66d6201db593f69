/*
 * Holds a signed tick count and converts it from and to days, hours, minutes and seconds.
 * Comparison, sums and negation work on that one integer. The whole-number getters cut off toward
 * zero, while the Total getters divide as double and keep the fraction.
 */
#pragma once
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

// A duration in ticks of 100 ns. `Hours()` is the part that a clock shows, `TotalHours()` the whole duration.
class TimeSpan {
 public:
  static constexpr std::int64_t PerMillisecond = 10'000, PerSecond = 1000 * PerMillisecond, PerMinute = 60 * PerSecond,
                                PerHour = 60 * PerMinute, PerDay = 24 * PerHour;

  constexpr TimeSpan() = default;
  constexpr explicit TimeSpan(std::int64_t ticks) : ticks(ticks) {}
  // Parts may exceed what a clock shows, because they are just added up: (0, 90, 0) gives Hours()
  // 1 and Minutes() 30. The 64-bit factors keep the products from overflowing int.
  constexpr TimeSpan(int hours, int minutes, int seconds)
      : ticks(hours * PerHour + minutes * PerMinute + seconds * PerSecond) {}
  static TimeSpan FromDays(double days) { return Of(days, PerDay); }
  static TimeSpan FromHours(double hours) { return Of(hours, PerHour); }
  static TimeSpan FromMinutes(double minutes) { return Of(minutes, PerMinute); }
  static TimeSpan FromSeconds(double seconds) { return Of(seconds, PerSecond); }

  constexpr std::int64_t Ticks() const { return ticks; }
  constexpr int Days() const { return int(ticks / PerDay); }
  // The remainder drops whole days: 36 hours give Days() 1 and Hours() 12, but TotalHours() 36. It
  // keeps the sign, so -90 minutes give Hours() -1 and Minutes() -30.
  constexpr int Hours() const { return int(ticks / PerHour % 24); }
  constexpr int Minutes() const { return int(ticks / PerMinute % 60); }
  constexpr int Seconds() const { return int(ticks / PerSecond % 60); }
  constexpr double TotalDays() const { return double(ticks) / PerDay; }
  constexpr double TotalHours() const { return double(ticks) / PerHour; }
  constexpr double TotalMinutes() const { return double(ticks) / PerMinute; }
  constexpr double TotalSeconds() const { return double(ticks) / PerSecond; }

  constexpr auto operator<=>(const TimeSpan&) const = default;
  constexpr TimeSpan operator-() const { return TimeSpan(-ticks); }
  constexpr TimeSpan operator+(TimeSpan other) const { return TimeSpan(ticks + other.ticks); }
  constexpr TimeSpan operator-(TimeSpan other) const { return TimeSpan(ticks - other.ticks); }

 private:
  static TimeSpan Of(double amount, std::int64_t unit);  // limited to the valid range

  std::int64_t ticks = 0;
};

// [d.]hh:mm[:ss[.fffffff]]
bool ReadText(std::string_view text, TimeSpan& value);
std::string ToText(TimeSpan value, std::string_view format = {});
