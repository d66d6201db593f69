#pragma once
#include <string_view>

#include "engine/data/DateTime.h"

// The clocks of a place, with their summer time, whatever the handset's own zone. Only places that the client needs are
// known.
class TimeZone {
 public:
  static const TimeZone& Find(std::string_view id);  // "America/Los_Angeles"; throws for another one

  DateTime FromUtc(const DateTime& utc) const;       // what the clocks there show; of no kind
  DateTime ToUtc(const DateTime& there) const;       // of two such moments the earlier one
  DateTime NextMidnight(const DateTime& utc) const;  // in UTC

 private:
  struct Change {  // on so many Sundays of a month, at that hour of standard time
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
