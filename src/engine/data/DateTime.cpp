#include "engine/data/DateTime.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <ctime>

#include "engine/data/TextScanner.h"
#include "engine/object/Clock.h"

namespace {
constexpr std::int64_t unixEpoch = 621'355'968'000'000'000;
constexpr std::int64_t mostTicks = 3'155'378'975'999'999'999;  // the end of the year 9999
constexpr std::array<std::string_view, 12> months = {"January",   "February", "March",    "April",
                                                     "May",       "June",     "July",     "August",
                                                     "September", "October",  "November", "December"};
constexpr std::array<std::string_view, 7> days = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                                  "Thursday", "Friday", "Saturday"};

std::chrono::year_month_day DateOf(std::int64_t ticks) {
  return std::chrono::sys_days(std::chrono::days(ticks / TimeSpan::PerDay - unixEpoch / TimeSpan::PerDay));
}

// Reads a time of day. The caller handles the rest of the text.
bool ReadTime(TextScanner& scan, std::int64_t& ticks) {
  int hour = 0, minute = 0, second = 0, fraction = 0;
  if (!scan.Number(hour, 1, 2) || !scan.Mark(':') || !scan.Number(minute, 2, 2)) return false;
  if (scan.Mark(':') && (!scan.Number(second, 2, 2) || (scan.Mark('.') && !scan.Fraction(fraction)))) return false;
  if (scan.Mark(' ')) {
    const bool isAfternoon = scan.Word("PM");
    if (isAfternoon || scan.Word("AM")) {
      if (hour < 1 || hour > 12) return false;
      hour = hour % 12 + (isAfternoon ? 12 : 0);
    } else if (!scan.Word("GMT")) {
      return false;
    }
  }
  ticks += TimeSpan(hour, minute, second).Ticks() + fraction;
  return hour < 24 && minute < 60 && second < 60;
}

// Reads "Z" or "+02:00". Without a zone, the kind stays open.
bool ReadZone(TextScanner& scan, std::int64_t& ticks, DateTime::Kind& kind) {
  if (scan.IsAtEnd()) return true;
  kind = DateTime::Kind::Utc;
  if (scan.Mark('Z')) return true;
  const bool isEast = scan.Mark('+');
  int hours = 0, minutes = 0;
  if ((!isEast && !scan.Mark('-')) || !scan.Number(hours, 2, 2) || !scan.Mark(':') || !scan.Number(minutes, 2, 2) ||
      hours > 14 || minutes > 59) {
    return false;
  }
  const std::int64_t offset = TimeSpan(hours, minutes, 0).Ticks();
  ticks = std::clamp(ticks + (isEast ? -offset : offset), std::int64_t(0), mostTicks);
  return true;
}

bool ReadDate(int year, int month, int day, std::int64_t& ticks) {
  if (year < 1 || month < 1 || month > 12 || day < 1 || day > DateTime::DaysInMonth(year, month)) return false;
  ticks = DateTime(year, month, day).Ticks();
  return true;
}

// "2024-05-01T18:00:00Z", "2024-05-01 18:00:00"
bool ReadIsoDate(TextScanner scan, std::int64_t& ticks, DateTime::Kind& kind) {
  int year = 0, month = 0, day = 0;
  if (!scan.Number(year, 4, 4) || !scan.Mark('-') || !scan.Number(month, 2, 2) || !scan.Mark('-') ||
      !scan.Number(day, 2, 2) || !ReadDate(year, month, day, ticks)) {
    return false;
  }
  if (scan.Mark('T')) return ReadTime(scan, ticks) && ReadZone(scan, ticks, kind) && scan.IsAtEnd();
  return (!scan.Mark(' ') || ReadTime(scan, ticks)) && scan.IsAtEnd();
}

// "5/1/2024 6:00 PM"
bool ReadMonthFirstDate(TextScanner scan, std::int64_t& ticks) {
  int month = 0, day = 0, year = 0;
  return scan.Number(month, 1, 2) && scan.Mark('/') && scan.Number(day, 1, 2) && scan.Mark('/') &&
         scan.Number(year, 4, 4) && ReadDate(year, month, day, ticks) && (!scan.Mark(' ') || ReadTime(scan, ticks)) &&
         scan.IsAtEnd();
}

// "Wed, 01 May 2024 18:00:00 GMT"
bool ReadInternetDate(TextScanner scan, std::int64_t& ticks, DateTime::Kind& kind) {
  kind = DateTime::Kind::Utc;
  const auto day = std::find_if(days.begin(), days.end(), [&](auto name) { return scan.Word(name.substr(0, 3)); });
  int dayOfMonth = 0, year = 0;
  if (day == days.end() || !scan.Word(", ") || !scan.Number(dayOfMonth, 1, 2) || !scan.Mark(' ')) return false;
  const auto month =
      std::find_if(months.begin(), months.end(), [&](auto name) { return scan.Word(name.substr(0, 3)); });
  return month != months.end() && scan.Mark(' ') && scan.Number(year, 4, 4) && scan.Mark(' ') &&
         ReadDate(year, int(month - months.begin()) + 1, dayOfMonth, ticks) && ReadTime(scan, ticks) && scan.IsAtEnd();
}

std::string ByPattern(const DateTime& value, std::string_view pattern) {
  std::string text;
  while (!pattern.empty()) {
    const char mark = pattern[0];
    const std::size_t count = std::min(pattern.find_first_not_of(mark), pattern.size());
    const auto number = [&](int part) { text += ToText(part, count > 1 ? "D2" : ""); };
    const auto name = [&](std::string_view full) { text += count > 3 ? full : full.substr(0, 3); };
    if (mark == 'y')
      text += count > 2 ? ToText(value.Year(), "D4") : ToText(value.Year() % 100, "D2");
    else if (mark == 'M' && count > 2)
      name(months[std::size_t(value.Month() - 1)]);
    else if (mark == 'M')
      number(value.Month());
    else if (mark == 'd' && count > 2)
      name(days[std::size_t(value.DayOfWeek())]);
    else if (mark == 'd')
      number(value.DayOfMonth());
    else if (mark == 'H')
      number(value.Hour());
    else if (mark == 'h')
      number((value.Hour() + 11) % 12 + 1);
    else if (mark == 'm')
      number(value.Minute());
    else if (mark == 's')
      number(value.Second());
    else if (mark == 'f')
      text += ToText(value.Ticks() % TimeSpan::PerSecond, "D7").substr(0, count);
    else if (mark == 't')
      text += std::string_view(value.Hour() < 12 ? "AM" : "PM").substr(0, count);
    else
      text += pattern.substr(0, count);
    pattern.remove_prefix(count);
  }
  return text;
}
}  // namespace

DateTime::DateTime(std::int64_t ticks, Kind kind) : ticks(std::clamp(ticks, std::int64_t(0), mostTicks)), kind(kind) {}
DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, Kind kind) : kind(kind) {
  const std::chrono::sys_days date(std::chrono::year(year) / month / day);
  ticks = unixEpoch + date.time_since_epoch().count() * TimeSpan::PerDay + TimeSpan(hour, minute, second).Ticks();
}
DateTime DateTime::UtcNow() { return DateTime(Clock::UtcTicks(), Kind::Utc); }
DateTime DateTime::Now() { return DateTime(Clock::LocalTicks(), Kind::Local); }

int DateTime::DaysInMonth(int year, int month) {
  return int(unsigned((std::chrono::year(year) / month / std::chrono::last).day()));
}
int DateTime::Year() const { return int(DateOf(ticks).year()); }
int DateTime::Month() const { return int(unsigned(DateOf(ticks).month())); }
int DateTime::DayOfMonth() const { return int(unsigned(DateOf(ticks).day())); }

DateTime DateTime::ToLocal() const {
  if (kind == Kind::Local) return *this;
  const std::time_t seconds = ticks / TimeSpan::PerSecond - unixEpoch / TimeSpan::PerSecond;
  std::tm local{};
  localtime_r(&seconds, &local);
  return DateTime(ticks + local.tm_gmtoff * TimeSpan::PerSecond, Kind::Local);
}
DateTime DateTime::ToUtc() const {
  if (kind == Kind::Utc) return *this;
  std::tm local{};
  local.tm_year = Year() - 1900;
  local.tm_mon = Month() - 1;
  local.tm_mday = DayOfMonth();
  local.tm_hour = Hour();
  local.tm_min = Minute();
  local.tm_sec = Second();
  local.tm_isdst = -1;
  std::mktime(&local);
  return DateTime(ticks - local.tm_gmtoff * TimeSpan::PerSecond, Kind::Utc);
}

DateTime DateTime::FromUnixMilliseconds(std::int64_t milliseconds) {
  constexpr std::int64_t least = -unixEpoch / TimeSpan::PerMillisecond,
                         most = (mostTicks - unixEpoch) / TimeSpan::PerMillisecond;
  return DateTime(unixEpoch + std::clamp(milliseconds, least, most) * TimeSpan::PerMillisecond, Kind::Utc);
}
std::int64_t DateTime::ToUnixMilliseconds() const { return (ticks - unixEpoch) / TimeSpan::PerMillisecond; }

std::optional<DateTime> DateTime::FromPacked(std::int64_t packed) {
  const std::uint64_t kind = std::uint64_t(packed) >> 62, ticks = std::uint64_t(packed) & ~(std::uint64_t(3) << 62);
  if (kind > std::uint64_t(Kind::Local) || ticks > mostTicks) return {};
  const bool isLocal = Kind(kind) == Kind::Local;
  const DateTime kept(std::int64_t(ticks), isLocal ? Kind::Utc : Kind(kind));
  return isLocal ? kept.ToLocal() : kept;
}
std::int64_t DateTime::ToPacked() const {
  const std::int64_t kept = kind == Kind::Local ? ToUtc().ticks : ticks;
  return std::int64_t(std::uint64_t(kept) | std::uint64_t(kind) << 62);
}

DateTime DateTime::operator+(TimeSpan span) const {
  return DateTime(ticks + std::clamp(span.Ticks(), -mostTicks, mostTicks), kind);
}

bool ReadText(std::string_view text, DateTime& value) {
  const TextScanner scan(text);
  std::int64_t ticks = 0;
  DateTime::Kind kind = DateTime::Kind::Unspecified;
  if (!ReadIsoDate(scan, ticks, kind) && !ReadMonthFirstDate(scan, ticks) && !ReadInternetDate(scan, ticks, kind)) {
    return false;
  }
  value = DateTime(ticks, kind);
  return true;
}

std::string ToText(const DateTime& value, std::string_view format) {
  if (format.empty() || format == "G") return ByPattern(value, "MM/dd/yyyy HH:mm:ss");
  if (format == "d") return ByPattern(value, "MM/dd/yyyy");
  if (format == "D") return ByPattern(value, "dddd, dd MMMM yyyy");
  return ByPattern(value, format);
}
