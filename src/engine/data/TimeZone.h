#pragma once
#include <string_view>

#include "engine/data/DateTime.h"

// The local time of a place with daylight saving, whatever the device's time zone. Only the needed places are defined.
class TimeZone {
 public:
  static const TimeZone& Find(std::string_view id);  // "America/Los_Angeles"; throws if unknown

  DateTime FromUtc(const DateTime& utc) const;       // local time there, with unspecified kind
  DateTime ToUtc(const DateTime& there) const;       // the earlier one if a time occurs twice
  DateTime NextMidnight(const DateTime& utc) const;  // in UTC

 private:
  struct Change {  // on the n-th Sunday of a month, at an hour of standard time
    int month, sunday, hour;
    DateTime In(int year) const;
  };
  constexpr TimeZone(std::string_view id, int hours, Change summer, Change winter)
      : id(id), hours(hours), summer(summer), winter(winter) {}
  bool IsSummer(const DateTime& standard) const;

  const std::string_view id;
  const int hours;  // ahead of UTC in winter
  const Change summer, winter;

  static const TimeZone known[];
};
