#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Enumeration.h"
#include "engine/data/TimeSpan.h"

// A date and time in ticks of 100 ns since 0001-01-01, and the kind of clock it refers to. Comparisons ignore the kind.
// Additions are limited to the valid range.
class DateTime {
 public:
  enum class Kind { Unspecified, Utc, Local };
  NESTED_ENUM(Day, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday)

  constexpr DateTime() = default;
  explicit DateTime(std::int64_t ticks, Kind kind = Kind::Unspecified);
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, Kind kind = Kind::Unspecified);
  static DateTime UtcNow();
  static DateTime Now();
  static DateTime Earliest() { return {}; }
  static DateTime Latest() { return DateTime(INT64_MAX); }
  static int DaysInMonth(int year, int month);

  std::int64_t Ticks() const { return ticks; }
  Kind GetKind() const { return kind; }
  DateTime As(Kind other) const { return DateTime(ticks, other); }  // doesn't convert the time

  int Year() const;
  int Month() const;
  int DayOfMonth() const;
  int Hour() const { return TimeOfDay().Hours(); }
  int Minute() const { return TimeOfDay().Minutes(); }
  int Second() const { return TimeOfDay().Seconds(); }
  Day DayOfWeek() const { return Day((ticks / TimeSpan::PerDay + 1) % 7); }
  DateTime Date() const { return DateTime(ticks - ticks % TimeSpan::PerDay, kind); }
  TimeSpan TimeOfDay() const { return TimeSpan(ticks % TimeSpan::PerDay); }

  DateTime ToUtc() const;    // an unspecified one counts as local
  DateTime ToLocal() const;  // an unspecified one counts as UTC

  // Since 1970-01-01, whatever the kind; truncated toward zero.
  static DateTime FromUnixMilliseconds(std::int64_t milliseconds);
  std::int64_t ToUnixMilliseconds() const;

  // The format for settings: ticks, with the kind in the top two bits. Local times are stored in UTC, as the time zone
  // may change.
  static std::optional<DateTime> FromPacked(std::int64_t packed);
  std::int64_t ToPacked() const;

  std::strong_ordering operator<=>(const DateTime& other) const { return ticks <=> other.ticks; }
  bool operator==(const DateTime& other) const { return ticks == other.ticks; }
  DateTime operator+(TimeSpan span) const;
  DateTime operator-(TimeSpan span) const { return *this + -span; }
  TimeSpan operator-(const DateTime& other) const { return TimeSpan(ticks - other.ticks); }

 private:
  std::int64_t ticks = 0;
  Kind kind = Kind::Unspecified;
};

// 2024-05-01T18:00:00.25Z (an offset is converted to UTC), 2024-05-01 18:00:00, 05/01/2024 18:00:00 (month first),
// 5/1/2024 6:00 PM, Wed, 01 May 2024 18:00:00 GMT; all but the last also without a time.
bool ReadText(std::string_view text, DateTime& value);

// Formats: none for 05/01/2024 18:00:00, d for its date, D for Wednesday, 01 May 2024, or a pattern: yyyy-MM-dd HH:mm
std::string ToText(const DateTime& value, std::string_view format = {});
