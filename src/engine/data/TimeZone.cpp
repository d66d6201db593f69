/*
 * Converts between UTC and a place's local time with a fixed offset plus one hour in summer. Both
 * changes are compared in standard time, which has no gap and no repeated hour.
 */
#include "engine/data/TimeZone.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>
#include <string>

constexpr TimeZone TimeZone::known[] = {{"America/Los_Angeles", -8, {3, 2, 2}, {11, 1, 1}}};

const TimeZone& TimeZone::Find(std::string_view id) {
  const auto found = std::ranges::find(known, id, &TimeZone::id);
  if (found == std::end(known)) throw std::out_of_range("no time zone " + std::string(id));
  return *found;
}

DateTime TimeZone::Change::In(int year) const {
  const DateTime first(year, month, 1, hour);
  // If the first is a Wednesday (3), the first Sunday is 4 days later, on the 5th, and the second
  // on the 12th.
  const int toSunday = (7 - int(first.DayOfWeek())) % 7;
  return first + TimeSpan(std::int64_t(toSunday + 7 * (sunday - 1)) * TimeSpan::PerDay);
}
bool TimeZone::IsSummer(const DateTime& standard) const {
  return standard >= summer.In(standard.Year()) && standard < winter.In(standard.Year());
}

DateTime TimeZone::FromUtc(const DateTime& utc) const {
  const DateTime standard = (utc + TimeSpan(hours, 0, 0)).As(DateTime::Kind::Unspecified);
  return IsSummer(standard) ? standard + TimeSpan(1, 0, 0) : standard;
}
DateTime TimeZone::ToUtc(const DateTime& there) const {
  // A skipped time falls back to standard time: with an offset of -8, 2:30 on the spring change
  // day becomes 10:30 UTC.
  const DateTime bySummerTime = there - TimeSpan(hours + 1, 0, 0), standard = there - TimeSpan(hours, 0, 0);
  const bool isSummer = FromUtc(bySummerTime) == there;
  return (isSummer ? bySummerTime : standard).As(DateTime::Kind::Utc);
}
DateTime TimeZone::NextMidnight(const DateTime& utc) const {
  // The day is added in local time, so a day of 23 or 25 hours still ends at local midnight.
  return ToUtc(FromUtc(utc).Date() + TimeSpan(TimeSpan::PerDay));
}
