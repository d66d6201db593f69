/*
 * Turns server milliseconds into DateTime values and back, works out when to ask the server again
 * after a deadline, and builds short texts for dates and durations. The texts take their words and
 * patterns from StringTable. The functions keep no state of their own, but several read the clock,
 * so two calls in a row can differ.
 */
#include "core/text/DateTimeHelper.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

static std::string Hours(std::int64_t amount) {
  return ToText(amount) + StringTable::GetString("Generic.Abbreviated.HoursShort");
}
static std::string Minutes(std::int64_t amount) {
  return ToText(amount) + StringTable::GetString("Generic.Abbreviated.MinutesShort");
}
static std::string Seconds(std::int64_t amount) {
  return ToText(amount) + StringTable::GetString("Generic.Abbreviated.SecondsShort");
}

namespace DateTimeHelper {
DateTime DecodeUnixMillisecondsUtc(std::int64_t milliseconds) { return DateTime::FromUnixMilliseconds(milliseconds); }
// An absent time stays absent instead of becoming 1970; the encoder below does the same.
std::optional<DateTime> DecodeUnixMillisecondsUtc(std::optional<std::int64_t> milliseconds) {
  return milliseconds ? std::optional(DecodeUnixMillisecondsUtc(*milliseconds)) : std::nullopt;
}
std::int64_t EncodeUnixMillisecondsUtc(const DateTime& time) { return time.ToUnixMilliseconds(); }
std::optional<std::int64_t> EncodeUnixMillisecondsUtc(const std::optional<DateTime>& time) {
  return time ? std::optional(EncodeUnixMillisecondsUtc(*time)) : std::nullopt;
}
// Integer division drops the fraction towards zero: 1999 ms gives 1.
std::int64_t GetUnixTimestamp(const DateTime& time) { return EncodeUnixMillisecondsUtc(time) / 1000; }

bool IsTimeRemaining(const DateTime& end) { return end > DateTime::UtcNow(); }
DateTime WhenServerKnows(const DateTime& end) { return end + TimeSpan::FromSeconds(2); }
DateTime WhenToAsk(const DateTime& end) {
  const DateTime first = WhenServerKnows(end), now = DateTime::UtcNow();
  // The wait equals the time since the end, between 2 and 60 seconds. If each reply is instant and
  // still old, the requests fall 2, 4, 8, 16, 32, 64 and 124 seconds after the end.
  return now < first ? first : now + TimeSpan::FromSeconds(std::clamp((now - end).TotalSeconds(), 2.0, 60.0));
}
DateTime ConvertTimeSpanToDateTimeUTC(TimeSpan fromNow) { return DateTime::UtcNow() + fromNow; }
DateTime ConvertTimeSpanToDateTime(TimeSpan fromNow) { return DateTime::Now() + fromNow; }
// The kind is set to Unspecified, so the result no longer says that it is in UTC.
DateTime EndOfDayTime() { return (DateTime::UtcNow().Date() + TimeSpan(23, 59, 59)).As(DateTime::Kind::Unspecified); }
DateTime DateToUTCDate(const DateTime& time) { return time.ToUtc(); }

std::string IntToShortMonthName(int month) {
  // Checked before a DateTime is built from the month. The caller gets a visible text instead of
  // an error.
  if (month < 1 || month > 12) return ToText(month) + " IS NOT A VALID MONTH";
  // Year and day are arbitrary, as the format uses just the month. The key is "short" and the full
  // month name, such as "shortMarch".
  return StringTable::GetExpandedString("short" + ToText(DateTime(2000, month, 1), "MMMM"));
}
std::string ShortDayAndMonth(const DateTime& time) {
  // The pattern gets the day first and the month second. "MonthAndDay" below gets them the other
  // way round.
  return StringTable::GetFormattedString("DayAndMonth", ToText(time.DayOfMonth()), IntToShortMonthName(time.Month()));
}
std::string ShortDate(const DateTime& time) { return ShortDayAndMonth(time) + " " + ToText(time.Year()); }
std::string MonthFirstDate(const DateTime& time, const std::string& separator) {
  if (StringTable::LanguageCode() != "en") return ShortDate(time);
  return ToText(time.Month()) + separator + ToText(time.DayOfMonth()) + separator + ToText(time.Year());
}

// The full month name is itself the key in the string table.
static std::string Month(const DateTime& time) { return StringTable::GetExpandedString(ToText(time, "MMMM")); }
std::string MonthAndYear(const DateTime& time) { return Month(time) + " " + std::to_string(time.Year()); }
std::string MonthAndDay(const DateTime& time) {
  return StringTable::GetFormattedString("MonthAndDay", Month(time), ToText(time.DayOfMonth()));
}
std::string ShortMonthAndDay(const DateTime& time) {
  return StringTable::GetFormattedString("MonthAndDay", IntToShortMonthName(time.Month()), ToText(time.DayOfMonth()));
}

std::string MinutesAndSeconds(TimeSpan left) {
  // Fractions are cut off and a passed deadline counts as 0. Minutes don't roll over into hours:
  // 3725 seconds give 62:05.
  const int seconds = std::max(int(left.TotalSeconds()), 0);
  return std::to_string(seconds / 60) + ":" + ToText(seconds % 60, "D2");
}
// Whole units by integer division of the ticks, so 29 hours and 59 minutes still give 29.
std::string ShortTotalHoursString(TimeSpan span) { return Hours(span.Ticks() / TimeSpan::PerHour); }
std::string ShortTotalMinutesString(TimeSpan span) { return Minutes(span.Ticks() / TimeSpan::PerMinute); }
std::string ShortTotalSecondsString(TimeSpan span) { return Seconds(span.Ticks() / TimeSpan::PerSecond); }
std::string ShortHoursString(TimeSpan span) { return Hours(span.Hours()); }
std::string ShortMinutesString(TimeSpan span) { return Minutes(span.Minutes()); }
std::string ShortSecondsString(TimeSpan span) { return Seconds(span.Seconds()); }
}  // namespace DateTimeHelper
