#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/data/DateTime.h"

// Server timestamps, deadlines, and short texts for dates and durations.
namespace DateTimeHelper {
DateTime DecodeUnixMillisecondsUtc(std::int64_t milliseconds);
std::optional<DateTime> DecodeUnixMillisecondsUtc(std::optional<std::int64_t> milliseconds);
std::int64_t EncodeUnixMillisecondsUtc(const DateTime& time);
std::optional<std::int64_t> EncodeUnixMillisecondsUtc(const std::optional<DateTime>& time);
std::int64_t GetUnixTimestamp(const DateTime& time);  // whole seconds

bool IsTimeRemaining(const DateTime& end);  // compares with UTC, whatever its kind
// When the server has surely noticed the end. It reports remaining times in whole seconds, so `end` is a little early.
DateTime WhenServerKnows(const DateTime& end);
// When to request what follows `end`. Call again if the reply still shows the old state: the interval grows, because
// the device's clock may be fast.
DateTime WhenToAsk(const DateTime& end);
DateTime ConvertTimeSpanToDateTimeUTC(TimeSpan fromNow);
DateTime ConvertTimeSpanToDateTime(TimeSpan fromNow);
DateTime EndOfDayTime();  // 23:59:59 of today in UTC
DateTime DateToUTCDate(const DateTime& time);

std::string IntToShortMonthName(int month);
std::string ShortDate(const DateTime& time);         // 7 Mar 2021
std::string ShortDayAndMonth(const DateTime& time);  // 7 Mar
std::string MonthAndYear(const DateTime& time);      // March 2021
std::string MonthAndDay(const DateTime& time);       // March 7
std::string ShortMonthAndDay(const DateTime& time);  // Mar 7
// 3.7.2021, but only in English. Other languages would read this as July, so they get the short date.
std::string MonthFirstDate(const DateTime& time, const std::string& separator);

std::string MinutesAndSeconds(TimeSpan left);  // 5:07; at least 0:00

// Total units: 29h for one day and five hours
std::string ShortTotalHoursString(TimeSpan span);
std::string ShortTotalMinutesString(TimeSpan span);
std::string ShortTotalSecondsString(TimeSpan span);
// Clock units: 5h for the same time span
std::string ShortHoursString(TimeSpan span);
std::string ShortMinutesString(TimeSpan span);
std::string ShortSecondsString(TimeSpan span);
}  // namespace DateTimeHelper
