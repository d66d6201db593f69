#include "engine/data/TimeSpan.h"

#include <cmath>

#include "engine/data/Format.h"
#include "engine/data/TextScanner.h"

TimeSpan TimeSpan::Of(double amount, std::int64_t unit) {
  const double ticks = std::round(amount * double(unit));
  if (ticks >= 9.2e18) return TimeSpan(INT64_MAX);
  if (ticks <= -9.2e18) return TimeSpan(-INT64_MAX);
  return TimeSpan(std::int64_t(ticks));
}

bool ReadText(std::string_view text, TimeSpan& value) {
  TextScanner scan(text);
  const bool isNegative = scan.Mark('-');
  int days = 0, hours = 0, minutes = 0, seconds = 0, fraction = 0;
  if (!scan.Number(hours, 1, 8)) return false;
  if (scan.Mark('.')) {
    days = hours;
    if (!scan.Number(hours, 1, 2)) return false;
  }
  if (!scan.Mark(':') || !scan.Number(minutes, 1, 2)) return false;
  if (scan.Mark(':') && (!scan.Number(seconds, 1, 2) || (scan.Mark('.') && !scan.Fraction(fraction)))) return false;
  if (!scan.IsAtEnd() || hours > 23 || minutes > 59 || seconds > 59 || days > 10'000'000) return false;
  const TimeSpan span(days * TimeSpan::PerDay + TimeSpan(hours, minutes, seconds).Ticks() + fraction);
  value = isNegative ? -span : span;
  return true;
}

std::string ToText(TimeSpan value, std::string_view) {
  const TimeSpan span = value < TimeSpan() ? -value : value;
  std::string text = value < TimeSpan() ? "-" : "";
  if (span.Days() > 0) text += ToText(span.Days()) + ".";
  text += Format("{0:D2}:{1:D2}:{2:D2}", {span.Hours(), span.Minutes(), span.Seconds()});
  if (const std::int64_t fraction = span.Ticks() % TimeSpan::PerSecond) text += "." + ToText(fraction, "D7");
  return text;
}
