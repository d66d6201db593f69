#include "engine/data/Conversion.h"

#include <charconv>
#include <cmath>
#include <limits>

#include "engine/data/Digits.h"
#include "engine/data/Text.h"

namespace {
// std::from_chars accepts "-" but no "+".
std::string_view WithoutPlus(std::string_view text) {
  text = Trim(text);
  return text.starts_with('+') && !text.starts_with("+-") ? text.substr(1) : text;
}

template <class T>
bool ReadWhole(std::string_view text, T& value) {
  text = WithoutPlus(text);
  T number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return false;
  value = number;
  return true;
}

template <class T>
bool ReadFraction(std::string_view text, T& value) {
  text = WithoutPlus(text);
  T number{};
  const char* const stop = text.data() + text.size();
  const auto [end, error] = std::from_chars(text.data(), stop, number);
  if (end != stop || error == std::errc::invalid_argument) return false;
  if (error == std::errc::result_out_of_range) {  // too large, or too near to zero to matter
    long double wide = 0;
    if (std::from_chars(text.data(), stop, wide).ec != std::errc() || std::fabs(wide) > 1) return false;
    number = T(wide);
  }
  if (!std::isfinite(number) && text != "INF" && text != "-INF" && text != "NaN") return false;
  value = number;
  return true;
}

// The value rounded to `significant` digits.
Digits DigitsOf(double value, int significant) {
  Digits number;
  number.isNegative = std::signbit(value);
  char text[32];
  const char* end =
      std::to_chars(text, std::end(text), std::fabs(value), std::chars_format::scientific, significant - 1).ptr;
  const char* exponent = text + significant + 1;  // "1.234567e+01"
  number.digits[0] = text[0];
  std::copy_n(text + 2, significant - 1, number.digits + 1);
  number.count = significant;
  std::from_chars(exponent + (exponent[1] == '+' ? 2 : 1), end, number.point);
  ++number.point;
  number.Round(significant - number.point);
  return number;
}

std::string General(const Digits& number, int significant) {
  char text[64];
  char* end = text;
  const auto add = [&](char c) { *end++ = c; };
  if (number.isNegative) add('-');
  if (number.IsZero()) {
    add('0');
  } else if (number.point > significant || number.point < -3) {
    add(number.digits[0]);
    if (number.count > 1) add('.');
    for (int i = 1; i < number.count; ++i) add(number.digits[i]);
    const int exponent = number.point - 1;
    add('E');
    add(exponent < 0 ? '-' : '+');
    if (std::abs(exponent) < 10) add('0');
    end = std::to_chars(end, std::end(text), std::abs(exponent)).ptr;
  } else {
    if (number.point <= 0) add('0');
    for (int i = 0; i < number.point; ++i) add(number.At(i));
    if (number.count > number.point) add('.');
    for (int i = number.point; i < number.count; ++i) add(number.At(i));
  }
  return {text, end};
}

std::string SignificantText(double value, int significant, std::string_view format) {
  if (std::isnan(value)) return "NaN";
  if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
  const Digits number = DigitsOf(value, significant);
  return format.empty() ? General(number, significant) : FormatDigits(number, format);
}

// The minimum number of digits, from "X" or "X4".
std::optional<std::size_t> HexadecimalDigits(std::string_view format) {
  if (!format.starts_with('X') && !format.starts_with('x')) return std::nullopt;
  if (format.size() == 1) return 1;
  const auto digits = FromText<std::uint8_t>(format.substr(1));
  return digits ? std::optional<std::size_t>(*digits) : std::nullopt;
}

std::string Hexadecimal(std::uint64_t value, std::size_t least, bool isUpper) {
  char text[16];
  const char* end = std::to_chars(text, std::end(text), value, 16).ptr;
  std::string digits(text, std::size_t(end - text));
  if (digits.size() < least) digits.insert(0, least - digits.size(), '0');
  return isUpper ? ToUpper(digits) : digits;
}
}  // namespace

bool ReadText(std::string_view text, std::string& value) {
  value = text;
  return true;
}
bool ReadText(std::string_view text, bool& value) {
  text = Trim(text);
  const bool isTrue = text == "true" || text == "1";
  if (!isTrue && text != "false" && text != "0") return false;
  value = isTrue;
  return true;
}
bool ReadText(std::string_view text, std::optional<bool>& value) {
  text = Trim(text);
  if (text.empty())
    value.reset();
  else if (text == "1" || EqualsIgnoringCase(text, "true"))
    value = true;
  else if (text == "0" || EqualsIgnoringCase(text, "false"))
    value = false;
  else
    return false;
  return true;
}
bool ReadText(std::string_view text, std::int8_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::uint8_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::int16_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::uint16_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::int32_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::uint32_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::int64_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, std::uint64_t& value) { return ReadWhole(text, value); }
bool ReadText(std::string_view text, float& value) { return ReadFraction(text, value); }
bool ReadText(std::string_view text, double& value) { return ReadFraction(text, value); }
bool ReadText(std::string_view text, const EnumTable& table, std::int32_t& value) {
  const EnumMember* member = table.FindText(text);
  if (member) value = member->value;
  return member;
}

std::string ToText(std::int64_t value, std::string_view format) {
  if (format.empty()) {
    char text[24];
    return {text, std::to_chars(text, std::end(text), value).ptr};
  }
  if (HexadecimalDigits(format)) return ToText(std::uint64_t(value), format);
  return FormatDigits(DigitsOf(value < 0 ? 0 - std::uint64_t(value) : std::uint64_t(value), value < 0), format);
}
std::string ToText(std::uint64_t value, std::string_view format) {
  if (format.empty()) return std::to_string(value);
  if (const auto digits = HexadecimalDigits(format)) return Hexadecimal(value, *digits, format[0] == 'X');
  return FormatDigits(DigitsOf(value, false), format);
}
std::string ToText(float value, std::string_view format) { return SignificantText(double(value), 7, format); }
std::string ToText(double value, std::string_view format) { return SignificantText(value, 15, format); }
std::string ToText(bool value, std::string_view) { return value ? "True" : "False"; }
std::string ToText(char value, std::string_view) { return std::string(1, value); }
std::string ToText(std::string_view value, std::string_view) { return std::string(value); }
