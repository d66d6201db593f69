#pragma once
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Enumeration.h"

// Converts between values and texts, independent of the locale. Other types can add their own ReadText and ToText.

// Returns false and leaves the value unchanged if the text is invalid or out of range. Blanks around numbers are
// ignored.
bool ReadText(std::string_view text, std::string& value);
bool ReadText(std::string_view text, bool& value);                 // true, false, 1, 0
bool ReadText(std::string_view text, std::optional<bool>& value);  // also True, FALSE…; empty: no value
bool ReadText(std::string_view text, std::int8_t& value);
bool ReadText(std::string_view text, std::uint8_t& value);
bool ReadText(std::string_view text, std::int16_t& value);
bool ReadText(std::string_view text, std::uint16_t& value);
bool ReadText(std::string_view text, std::int32_t& value);
bool ReadText(std::string_view text, std::uint32_t& value);
bool ReadText(std::string_view text, std::int64_t& value);
bool ReadText(std::string_view text, std::uint64_t& value);
bool ReadText(std::string_view text, float& value);  // also INF, -INF, NaN
bool ReadText(std::string_view text, double& value);
bool ReadText(std::string_view text, const EnumTable& table, std::int32_t& value);
template <NamedEnum E>
bool ReadText(std::string_view text, E& value) {
  std::int32_t number = 0;
  const bool isRead = ReadText(text, TableOf<E>(), number);
  if (isRead) value = E(number);
  return isRead;
}

template <class T>
std::optional<T> FromText(std::string_view text) {
  T value{};
  return ReadText(text, value) ? std::optional<T>(std::move(value)) : std::nullopt;
}

// Without a format: a plain number, for a float with at most 7 significant digits (0.25, 5E-05), for a double with 15.
// Formats: F1 fixed, N2 grouped, D3 padded, X2 hexadecimal, P0 per cent, or a pattern such as 0.## and 0,,.#
std::string ToText(std::int64_t value, std::string_view format = {});
std::string ToText(std::uint64_t value, std::string_view format = {});
std::string ToText(float value, std::string_view format = {});
std::string ToText(double value, std::string_view format = {});
std::string ToText(bool value, std::string_view format = {});  // True, False
std::string ToText(char value, std::string_view format = {});
std::string ToText(std::string_view value, std::string_view format = {});
inline std::string ToText(const char* value, std::string_view format = {}) {
  return ToText(std::string_view(value), format);
}
inline std::string ToText(const std::string& value, std::string_view format = {}) {
  return ToText(std::string_view(value), format);
}
template <std::signed_integral T>
std::string ToText(T value, std::string_view format = {}) {
  return ToText(std::int64_t(value), format);
}
template <std::unsigned_integral T>
std::string ToText(T value, std::string_view format = {}) {
  return ToText(std::uint64_t(value), format);
}
template <NamedEnum E>
std::string ToText(E value, std::string_view = {}) {
  return NameOf(value);
}
