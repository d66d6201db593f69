#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/data/DateTime.h"

// Points in time as the servers send them, deadlines, and short texts for times that remain.
namespace DateTimeHelper {
DateTime DecodeUnixMillisecondsUtc(std::int64_t milliseconds);
std::optional<DateTime> DecodeUnixMillisecondsUtc(std::optional<std::int64_t> milliseconds);
std::int64_t EncodeUnixMillisecondsUtc(const DateTime& time);
std::optional<std::int64_t> EncodeUnixMillisecondsUtc(const std::optional<DateTime>& time);
std::int64_t GetUnixTimestamp(const DateTime& time);  // whole seconds

bool IsTimeRemaining(const DateTime& end);  // compares with UTC, whatever its kind
// Servers tell whole seconds of what is left, so the client is a little early: when to ask for what follows it.
DateTime WhenServerKnows(const DateTime& end);
// The next moment to ask for it. As long as the answer is that nothing has ended yet, or there is none, one asks again
// and again, ever more seldom: the device's clock may be fast.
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
// 3.7.2021, but only in English: where the day comes first, that would be July, so it is the short date.
std::string MonthFirstDate(const DateTime& time, const std::string& separator);

std::string MinutesAndSeconds(TimeSpan left);  // 5:07, and 0:00 once it is over

// 29h of one day and five hours
std::string ShortTotalHoursString(TimeSpan span);
std::string ShortTotalMinutesString(TimeSpan span);
std::string ShortTotalSecondsString(TimeSpan span);
// 5h of the same: what a clock would show
std::string ShortHoursString(TimeSpan span);
std::string ShortMinutesString(TimeSpan span);
std::string ShortSecondsString(TimeSpan span);
}  // namespace DateTimeHelper
